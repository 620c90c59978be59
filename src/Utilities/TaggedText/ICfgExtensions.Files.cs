namespace Tarnwick.Utils;

public static partial class ICfgExtensions
{
    /// <summary>A tagged text that was copied from one entry, to be pasted into another.</summary>
    public static string? copyBufferValue { get => World.Local<CopyBuffer>().Value; set => World.Local<CopyBuffer>().Value = value; }

    /// <summary>The tag of the entry that <see cref="copyBufferValue"/> came from.</summary>
    public static string? copyBufferTag { get => World.Local<CopyBuffer>().Tag; set => World.Local<CopyBuffer>().Tag = value; }

    /// <summary>Writes the object's text as a ".bytes" file below the assets.</summary>
    public static T SaveToAssets<T>(this T cfg, string path, string filename) where T : ICfg
    {
        TwFile.Save.ToAssets(path, filename, cfg.Encode()?.ToString() ?? "", asBytes: true);
        return cfg;
    }

    /// <summary>Fills the object, or a new one, from a shipped ".bytes" file.</summary>
    public static T LoadFromResources<T>(this T? cfg, string subFolder, string file) where T : class, ICfg, new()
    {
        cfg ??= new T();
        new CfgData(TwFile.Load.FromResources(subFolder, file, asBytes: true)).DecodeOverride(ref cfg);
        return cfg;
    }

    private sealed class CopyBuffer
    {
        public string? Value { get; set; }

        public string? Tag { get; set; }
    }
}
