using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class ICfgExtensions
{
    /// <summary>A field that takes a text file among the assets.</summary>
    /// <returns>Whether one was chosen.</returns>
    public static bool DropStringObject(out string? text)
    {
        object? asset = null;
        var isChosen = Edit(ref asset, allowSceneObjects: true);
        text = isChosen ? TwFile.Load.TryLoadAsTextAsset(asset) : null;
        if (isChosen) GameView.ShowNotification("Loaded " + asset.GetNameForInspector());
        return isChosen;
    }

    /// <summary>A field that takes a text file among the assets, and decodes it into the object.</summary>
    public static bool LoadCfgOnDrop<T>(this T cfg) where T : class, ICfg
    {
        if (!DropStringObject(out var text)) return false;

        new CfgData(text).DecodeOverride(ref cfg);
        return true;
    }
}
