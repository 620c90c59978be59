namespace Game.Monetization.CrossPromotion;

/// <summary>How a link reached the game.</summary>
public enum DeeplinkType { None, Install, ReattributionNotInstalled, ReattributionInstalled }

/// <summary>Reads the id of another game's offer from the links that open this game. The first id is kept until the game ends.</summary>
public static class CrossPromoDeeplinkManager
{
    private const string Parameter = "crosspromo";

    public static string DeepLinkId => Link.Id;
    public static DeeplinkType DeeplinkType => Link.Type;

    private static KnownLink Link => World.Local<KnownLink>();

    public static void Initialize()
    {
        if (Device.LaunchUrl is { } link) OnSimpleDeeplinkActivated(link);
    }

    public static void OnSimpleDeeplinkActivated(string link)
    {
        Log.Info($"OnSimpleDeeplinkActivated {ForLog(link)}");
        ParseDeeplink(link, DeeplinkType.ReattributionInstalled);
    }

    public static void OnDeferredDeeplinkCallback(string link)
    {
        Log.Info($"OnDeferredDeeplinkCallback {ForLog(link)}");
        ParseDeeplink(link, DeeplinkType.Install);
    }

    public static void ReAttributionCallback(Attribution attribution)
    {
        Log.Info($"ReAttributionCallback : {ForLog(attribution.Campaign)}");
        ParseDeeplink(attribution.Campaign, DeeplinkType.ReattributionNotInstalled);
    }

    public static void ParseDeeplink(string? link, DeeplinkType type)
    {
        if (Link.Id != "")
        {
            if (type is DeeplinkType.Install or DeeplinkType.ReattributionNotInstalled && Link.Type != DeeplinkType.Install)
                Link.Type = type;
            return;
        }

        if (link?.Split('?', '&').FirstOrDefault(piece => piece.Contains(Parameter)) is not { } found) return;
        if (found.Split('=') is not [_, var id, ..])
        {
            Log.Error($"can't parse {ForLog(link)} type {type}");
            return;
        }

        Link.Id = id;
        Link.Type = type;
    }

    /// <summary>The link or campaign with no other value than the id, because others may be secrets.</summary>
    public static string ForLog(string? link) => link?.HideValues(shown: Parameter) ?? "";

    private sealed class KnownLink
    {
        public string Id { get; set; } = "";
        public DeeplinkType Type { get; set; }
    }
}
