namespace Endurance.Saves;

/// <summary>Starts a late game from a mistreated save, once for each seed from the given one on; a seed alone replays its round.</summary>
internal abstract class SaveTrial : Trial
{
    private static readonly TestSetup Later = new() { World = new() { StartTime = new WorldOptions().StartTime!.Value.AddSeconds(10) } };

    /// <summary>As the game writes it, with its checksums.</summary>
    protected Dictionary<string, string> Save { get; private set; } = [];

    /// <summary>What the player had on leaving.</summary>
    protected List<Possession> Saved { get; private set; } = [];

    /// <summary>What the player has on returning to the whole save: that, and the wages of the time away.</summary>
    protected List<Possession> Whole { get; private set; } = [];

    public sealed override void Run(int count, int seed, Findings findings)
    {
        using (var late = LateGame.Start())
        {
            Saved = Possession.AllOf(late);
            Save = new(GameSaveDictionary.Parse(File.ReadAllText(late.Close().SavePath)));
        }

        using (var unharmed = TestGame.Start(Later with { Save = Save })) Whole = Possession.AllOf(unharmed);

        foreach (int round in Enumerable.Range(seed, count))
        {
            using var game = TestGame.Loading(Later);
            Directory.CreateDirectory(Path.GetDirectoryName(game.SavePath)!);
            RunRound(game, round, findings);
            // Which errors were in order has been judged by now.
            if (game.Errors.Any()) game.ExpectError("");
        }
    }

    /// <param name="game">Before its first frame: it has not looked for its save yet.</param>
    protected abstract void RunRound(TestGame game, int seed, Findings findings);

    protected void WriteBackup(TestGame game) => File.WriteAllBytes(game.BackupPath, Harm.FileOf(Save));

    protected static bool IsSetAside(TestGame game, byte[] file) => game.SetAside.Any(path => File.ReadAllBytes(path).SequenceEqual(file));

    /// <summary>Plays through any tutorial that comes again, closes every alert, and gives the keys of what they said.</summary>
    protected static List<LocalizationConst> ReadAlerts(TestGame game)
    {
        LocalizationConst[] known =
        [
            Texts.UiErrorSaveBody, Texts.UiErrorSavePartly, Texts.UiErrorSaveClosing, Texts.UiErrorNewsaveBody, Texts.UiErrorDiskBody,
            Texts.UiErrorWriteBody, Texts.UiErrorStartBody,
        ];
        var player = new Newcomer(game);
        while (player.AwaitStep() is not null) player.Answer();

        var said = new List<LocalizationConst>();
        while (game.Settle().TopWindow == ViewType.AlertWindowView)
        {
            said.AddRange(known.Where(body => game.ShownTexts().Contains(body.Text)));
            game.Tap("Ok");
            Require(said.Count < known.Length, "The alerts do not end.");
        }

        Require(!said.Contains(Texts.UiErrorStartBody), $"The game refuses to start.\n{game.Errors.FirstOrDefault()}");
        return said;
    }
}
