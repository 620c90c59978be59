namespace Tarnwick.Utils;

/// <summary>A text file among the assets.</summary>
public sealed record TextAsset(string Path) : IGotReadOnlyName
{
    /// <summary>Whether the text is kept in the byte form.</summary>
    public bool IsBytes => Path.EndsWith(TwFile.BYTES_FILE_TYPE, StringComparison.Ordinal);

    public string GetReadOnlyName() => System.IO.Path.GetFileNameWithoutExtension(Path);
}
