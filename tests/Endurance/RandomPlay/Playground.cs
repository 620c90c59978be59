/*
 * Runs one game through its restarts, with one seeded Random behind the monkey's choices. The
 * constructor starts the game; Relaunch and StartOver end it and bring the same Game object up
 * again through Launch. Every start is followed by Watch, which counts windows and finished
 * tutorials in the shared findings. Check turns an unexpected error into a FaultException and
 * warnings into counts.
 */
using R3;

namespace Endurance.RandomPlay;

/// <summary>One game with all its restarts, the random numbers of the monkey, and a record of the windows that were open.</summary>
internal sealed class Playground : IDisposable
{
    // What the developer panel reports on purpose.
    private static readonly string[] ExpectedErrors = ["Uploaded new file to slack: failed"];

    private readonly int _seed;
    private readonly Findings _findings;
    private readonly HashSet<ViewType> _visited;

    public Playground(int seed, bool isLate, bool hasPanel, Findings findings, HashSet<ViewType> visited)
    {
        _seed = seed;
        _findings = findings;
        _visited = visited;
        IsLate = isLate;
        HasPanel = hasPanel;
        Dice = new Random(seed);
        var asShipped = BootstrapConfig.Load() with { CheckDataAtStart = false, OffersReset = false };
        var machine = new WorldOptions { Seed = seed, HasNetwork = static () => true };
        var world = machine with { IsDevelopmentBuild = hasPanel, HasEditor = hasPanel };
        var setup = new TestSetup { World = world, Config = asShipped, HasTimedOffers = true };
        Game = TestGame.Start(isLate ? setup with { Save = LateGame.Save() } : setup);
        Watch();
    }

    public TestGame Game { get; }

    public World World => Game.World;

    public Random Dice { get; }

    public Diary Diary { get; } = new();

    public bool IsLate { get; }

    public bool HasPanel { get; }

    public bool MayRestart { get; set; } = true;

    public void Note(string action)
    {
        // The service is asked only after the start, so that a note can also be written while the
        // game loads.
        var tutorial = GameApp.HasStarted ? Game.Get<ITutorialService>().TutorialInProgress : "loading";
        Diary.Write($"{Clock.UtcNow:yy-MM-dd HH:mm:ss.ff}  {Game.TopWindow} {tutorial}: {action}");
    }

    /// <summary>Starts the game again, and returns before its first frame.</summary>
    public void Relaunch(TimeSpan after, bool isKilled)
    {
        if (isKilled) Game.Kill();
        else Game.Close();
        // The save is checked as the ended run left it, before the next one can write.
        Amounts.CheckSave(Game);
        Launch(after);
    }

    public void StartOver()
    {
        Note("-- a new game");
        // The game is killed before its files are listed, or it could write one after the
        // deletion. Folders stay.
        foreach (var file in Directory.GetFiles(Game.Kill().DataFolder, "*", SearchOption.AllDirectories)) File.Delete(file);
        Launch(TimeSpan.Zero);
        Game.FinishStartUp();
    }

    public void Check()
    {
        // An error counts as expected if it contains one of the texts. The log is cleared after
        // the warnings are counted, so that the next call does not count them again.
        if (Game.Errors.FirstOrDefault(error => !ExpectedErrors.Any(error.Contains)) is { } error) throw new FaultException(error);
        foreach (var warning in Game.Logged.Where(entry => entry.Level == LogLevel.Warning)) _findings.Count($"warning: {warning.Message}");
        Game.ForgetLog();
        Amounts.CheckTexts(World);
        if (GameApp.HasStarted) Amounts.CheckState(Game);
    }

    public string Summary() =>
        $"Seed {_seed} ends at level {Game.Player.Level.CurrentValue} in job {Game.Jobs.CurrentJob.CurrentValue?.ID}"
        + $" with {Game.Money.Value:0} coins; checksum {Diary.Checksum:x8}";

    public void Dispose()
    {
        Game.ForgetLog();
        Game.Dispose();
    }

    private void Launch(TimeSpan after)
    {
        Game.Relaunch(after);
        // The new seed is drawn from Dice, so it follows from the first seed, and one draw more or
        // less before this changes all that comes after.
        Rng.Seed(Dice.Next());
        Watch();
    }

    private void Watch()
    {
        Game.WriteSavesWithinTheFrame();
        Game.Windows.LatestTopVisibleView.Where(top => top != ViewType.None).Subscribe(top =>
        {
            _visited.Add(top);
            _findings.Count($"on top: {top}");
        });
        Game.Get<ITutorialService>().TutorialEndSubject.Subscribe(id => _findings.Count($"tutorial finished: {id}"));
    }
}
