/*
 * Draws the build's switches as a list of toggles and hands back an edited copy of the record. The
 * record is immutable, so the edits live only in the returned value, and a caller that drops it
 * loses them. Properties not named in the with expression, such as the server settings, carry over
 * unchanged.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.App;

public sealed partial record BootstrapConfig
{
    /// <summary>Draws the switches of the build.</summary>
    /// <returns>The configuration with the user's changes.</returns>
    public BootstrapConfig Inspect()
    {
        FILE_NAME.DuvoLabel(Styles.ListLabel).Nl();
        return this with
        {
            QuorvaneAnalytic = Toggle("Quorvane Analytic", QuorvaneAnalytic),
            AttributionAnalytic = Toggle("Attribution Analytic", AttributionAnalytic),
            SkylineAnalytics = Toggle("Skyline Analytics", SkylineAnalytics),
            FriendnetAnalytic = Toggle("Friendnet Analytic", FriendnetAnalytic),
            TapMiniGame = Toggle("Tap Mini Game", TapMiniGame),
            AchivementRewards = Toggle("Achievement Rewards", AchivementRewards),
            DownloadBalance = Toggle("Download Balance", DownloadBalance),
            ShowInspector = Toggle("Start with the developer panel open", ShowInspector),
        };
    }

    /// <summary>
    /// ToggleIcon writes into the parameter, a local copy, because an init-only property cannot be
    /// passed by ref.
    /// </summary>
    private static bool Toggle(string label, bool value)
    {
        label.DuvoLabel().ToggleIcon(ref value).Nl();
        return value;
    }
}
