using Newtonsoft.Json;

namespace Harness;

// The states in which a test can start a game. LateGame is another one.
public sealed partial class TestGame
{
    private const string TutorialsDone = "TutorialService/_tutorialsDone";

    /// <summary>A game before its first frame, behind the loading window.</summary>
    public static TestGame Loading(TestSetup? setup = null) => new(setup ?? new TestSetup());

    /// <summary>A new player's game, started up to the first screen.</summary>
    public static TestGame Start(TestSetup? setup = null) => Loading(setup).Prepare(game => game.FinishStartUp());

    /// <summary>A game on the main screen: the player has no job, all tutorials are finished, and their features are enabled.</summary>
    public static TestGame Playing(TestSetup? setup = null)
    {
        setup ??= new TestSetup();
        var save = new Dictionary<string, string>(setup.Save);
        save.TryAdd("PlayerService/_profileActivated", "true");
        save.TryAdd("PlayerService/_gender", $"{(int)Gender.male}");
        save.TryAdd("PlayerService/_name", "\"Rich Someday\"");
        save.TryAdd(TutorialsDone, JsonConvert.SerializeObject(TutorialTable.Ids));

        return Start(setup with { Save = save }).Prepare(game =>
        {
            foreach (var unlock in TutorialService.UnlockEvents) game.Events.Invoke(unlock);
            if (!setup.HasTimedOffers) game.EndTimedOffers();
            game.Step();
        });
    }

    /// <summary>Like <see cref="Playing"/>, but with the first video loaded, and only the test's own achievements and stories.</summary>
    public static TestGame AtHome(TestSetup? setup = null)
    {
        setup ??= new TestSetup();
        foreach (var (table, rows) in TestSetup.Quiet().Tables) setup.Tables.TryAdd(table, rows);
        return Playing(setup).Prepare(game => game.Run(SimulatedVideoPlayer.LoadSeconds + 0.5));
    }

    /// <summary>
    /// For tests of services: no window is shown (see <see cref="RecordedWindows"/>), so that no window calls a service during the test.
    /// The first two tutorials are finished, and the timed offers have not started yet.
    /// </summary>
    public static TestGame WithoutWindows(TestSetup? setup = null)
    {
        setup ??= new TestSetup();
        setup.Save.TryAdd(TutorialsDone, JsonConvert.SerializeObject(new[] { RowIds.Tutorials.Opening, RowIds.Tutorials.Boosters }));
        return Playing(setup.WithRecordedWindows() with { HasTimedOffers = true }).Prepare(game => game.Step(2));
    }

    /// <summary>Runs a part of the start. If it fails, the data folder is deleted, because the caller gets no game to dispose.</summary>
    internal TestGame Prepare(Action<TestGame> prepare)
    {
        try
        {
            prepare(this);
            return this;
        }
        catch
        {
            Remove();
            throw;
        }
    }

    private void EndTimedOffers()
    {
        foreach (var id in Get<ResourceService>().IsActiveInShopPrototype.Data.Keys)
        {
            if (Get<IActiveInShopService>().TryGetState(id, out var state) && state is TimedProductState)
                state.Load(new ActiveProductSave(id, DateTime.UnixEpoch, Started: true));
        }
    }
}
