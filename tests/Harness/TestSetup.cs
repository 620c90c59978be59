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

    /// <summary>Entries of the save that the first start finds, such as <c>["JobsService/_currentJobId"] = "\"2\""</c>.</summary>
    public Dictionary<string, string> Save { get; init; } = [];

    /// <summary>
    /// Without it a <see cref="TestGame.Playing"/> game has its timed offers behind it, so that their popups cover nothing.
    /// </summary>
    public bool HasTimedOffers { get; init; }

    /// <summary>Replaces or adds services at every start: <c>services => services.Use&lt;IAdService&gt;(ads)</c>.</summary>
    public Action<Bindings>? Services { get; init; }
}
