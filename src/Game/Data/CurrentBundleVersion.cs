namespace Game.Data;

/// <summary>The content version that is sent to servers and analytics.</summary>
public static class CurrentBundleVersion
{
    public const string Version = "160";

    /// <summary>The version of the program itself.</summary>
    public static string App { get; } = typeof(CurrentBundleVersion).Assembly.GetName().Version!.ToString(3);
}
