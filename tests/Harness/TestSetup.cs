namespace Harness;

/// <summary>How a <see cref="TestGame"/> differs from the shipped game.</summary>
public sealed record TestSetup
{
    /// <summary>Its data folder is always replaced by a fresh temporary one.</summary>
    public WorldOptions World { get; init; } = new();

    public BootstrapConfig Config { get; init; } = new() { CheckDataAtStart = false, OffersReset = true };

    /// <summary>JSON texts by table name, in place of the shipped tables.</summary>
    public Dictionary<string, string> Tables { get; init; } = [];

    /// <summary>Values in place of the shipped general settings.</summary>
    public Dictionary<Const.Settings.Key.IKey, object> Settings { get; init; } = [];

    /// <summary>Entries of the save that the first start finds, such as <c>["PlayerService/_name"] = "\"Kim\""</c>.</summary>
    public Dictionary<string, string> Save { get; init; } = [];

    /// <summary>
    /// Without it a <see cref="TestGame.Playing"/> game has its timed offers behind it, so that their popups cover nothing.
    /// </summary>
    public bool HasTimedOffers { get; init; }

    /// <summary>Replaces or adds services at every start: <c>services => services.Use&lt;IAdService&gt;(ads)</c>.</summary>
    public Action<Bindings>? Services { get; init; }

    /// <summary>Achievements would slip their own rewards into a test's sums.</summary>
    public static TestSetup WithoutAchievements() => new() { Tables = { ["achievements"] = "[]" } };

    /// <summary>Without achievements, and with the test's own rows in one table.</summary>
    public static TestSetup WithRows(string table, string rows) => new() { Tables = { ["achievements"] = "[]", [table] = $"[{rows}]" } };

    /// <summary>Without achievements and stories, whose banners would cover things, and with those tables empty too.</summary>
    public static TestSetup Quiet(params string[] emptyTables) =>
        new() { Tables = emptyTables.Union(["achievements", "stories"]).ToDictionary(table => table, _ => "[]") };

    /// <summary>With <see cref="NotedWindows"/> in place of the windows.</summary>
    public TestSetup WithNotedWindows() => this with
    {
        Services = services =>
        {
            services.Use<IViewService>(new NotedWindows());
            Services?.Invoke(services);
        },
    };

    /// <summary>Writes the job into <see cref="Save"/>.</summary>
    public TestSetup InJob(string id)
    {
        Save["JobsService/_currentJobId"] = $"\"{id}\"";
        return this;
    }
}
