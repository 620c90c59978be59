namespace Game.Data;

/// <summary>The content version that servers and analytics are told.</summary>
public static class CurrentBundleVersion
{
    public const string Version = "160";
}
