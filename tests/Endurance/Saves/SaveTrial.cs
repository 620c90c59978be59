namespace Endurance.Saves;

/// <summary>
/// Starts a late game with a changed save or disk, in one round for each seed from the given one on. A seed repeats its round.
/// </summary>
internal abstract class SaveTrial : Trial
{
    private static readonly TestSetup Later = new() { World = new() { StartTime = new WorldOptions().StartTime!.Value.AddSeconds(10) } };

    /// <summary>The save as the game writes it, with its checksums.</summary>
    protected Dictionary<string, string> Save { get; private set; } = [];

    /// <summary>What the player had when the save was written.</summary>
    protected List<Possession> Saved { get; private set; } = [];

    /// <summary>What the player has after loading the intact save: also the wages for the time away.</summary>
    protected List<Possession> Whole { get; private set; } = [];

    public sealed override void Run(int count, int seed, Findings findings)
    {
        using (var late = LateGame.Start())
        {
            Saved = Possession.AllOf(late);
            Save = new(GameSaveDictionary.Parse(File.ReadAllText(late.Close().SavePath)));
        }

        using (var unharmed = TestGame.Start(Later with { Save = Save })) Whole = Possession.AllOf(unharmed);

        foreach (var round in Enumerable.Range(seed, count))
        {
            using var game = TestGame.Loading(Later);
            Directory.CreateDirectory(Path.GetDirectoryName(game.SavePath)!);
            RunRound(game, round, findings);
            // RunRound has checked the errors already.
            if (game.Errors.Any()) game.ExpectError("");
        }
    }

    /// <param name="game">The game before its first frame. It has not read its save yet.</param>
    protected abstract void RunRound(TestGame game, int seed, Findings findings);

    protected void WriteBackup(TestGame game) => File.WriteAllBytes(game.BackupPath, Harm.FileOf(Save));

    protected static bool IsSetAside(TestGame game, byte[] file) => game.SetAside.Any(path => File.ReadAllBytes(path).SequenceEqual(file));

    /// <summary>Completes any tutorial that runs again, closes all alerts, and returns the keys of their texts.</summary>
    protected static List<LocalizationConst> ReadAlerts(TestGame game)
    {
        LocalizationConst[] known =
        [
            Texts.UiErrorSaveBody, Texts.UiErrorSavePartly, Texts.UiErrorSaveClosing, Texts.UiErrorNewsaveBody, Texts.UiErrorDiskBody,
            Texts.UiErrorWriteBody, Texts.UiErrorStartBody,
        ];
        var player = new Newcomer(game);
        while (player.AwaitStep() is not null) player.Answer();

        var alerts = new List<LocalizationConst>();
        while (game.Settle().TopWindow == ViewType.AlertWindowView)
        {
            alerts.AddRange(known.Where(body => game.ShownTexts().Contains(body.Text)));
            game.Tap("Ok");
            Require(alerts.Count < known.Length, "The alerts do not end.");
        }

        Require(!alerts.Contains(Texts.UiErrorStartBody), $"The game refuses to start.\n{game.Errors.FirstOrDefault()}");
        return alerts;
    }
}
