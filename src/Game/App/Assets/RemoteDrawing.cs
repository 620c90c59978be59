using System.Security.Cryptography;

namespace Game.App.Assets;

/// <summary>A drawing as the catalogue of the content server lists it. It throws when a value is missing or cannot be used.</summary>
internal sealed class RemoteDrawing(string key, int size, string sha256)
{
    // Only hexadecimal digits, so that no text of the catalogue becomes a path.
    private readonly string _sum = Convert.ToHexStringLower(Convert.FromHexString(sha256));

    public string Key { get; } = key ?? throw new ArgumentNullException(nameof(key));

    public int Size { get; } = size is > 0 and <= Sprite.MaxFileBytes
        ? size
        : throw new InvalidDataException($"'{key}' has {size} bytes; a drawing can have up to {Sprite.MaxFileBytes}.");

    /// <summary>The name of its file, on the server and on this machine.</summary>
    public string FileName => FileNameOf(_sum);

    public bool IsIn(string folder) =>
        new FileInfo(Path.Combine(folder, FileName)) is { Exists: true } file && file.Length == Size;

    /// <summary>Throws when the file is not the drawing of the catalogue.</summary>
    public void Store(byte[] file, string folder)
    {
        var sum = Convert.ToHexStringLower(SHA256.HashData(file));
        if (file.Length != Size || sum != _sum)
            throw new InvalidDataException($"'{Key}' differs from its size or SHA-256 in the catalogue.");

        SafeFile.Write(Path.Combine(folder, FileNameOf(sum)), stream => stream.Write(file));
    }

    private static string FileNameOf(string sum) => sum + ".svg";
}
