using System.Security.Cryptography;
using Newtonsoft.Json;

namespace Game.App.Assets;

/// <summary>A drawing in the catalogue of the content server, which lists the drawings of each label.</summary>
internal sealed class RemoteDrawing(string key, int size, string sha256)
{
    // Only hexadecimal digits, so that no text of the catalogue becomes a path.
    private readonly string _sum = Convert.ToHexStringLower(Convert.FromHexString(sha256));

    public string Key => key;

    public int Size => size;

    /// <summary>The name of its file, on the server and on this machine.</summary>
    public string FileName => FileNameOf(_sum);

    /// <summary>Throws when the catalogue cannot be read or does not list the label.</summary>
    public static List<RemoteDrawing> ReadCatalogue(string text, string label) =>
        JsonConvert.DeserializeObject<Dictionary<string, List<RemoteDrawing>>>(text)?.GetValueOrDefault(label)
            ?? throw new InvalidDataException("The catalogue does not list this label.");

    public bool IsIn(string folder) =>
        new FileInfo(Path.Combine(folder, FileName)) is { Exists: true } file && file.Length == size;

    /// <summary>Throws when the file is not the drawing of the catalogue.</summary>
    public void Store(byte[] file, string folder)
    {
        var sum = Convert.ToHexStringLower(SHA256.HashData(file));
        if (file.Length != size || sum != _sum)
            throw new InvalidDataException($"'{key}' differs from its size or SHA-256 in the catalogue.");

        SafeFile.Write(Path.Combine(folder, FileNameOf(sum)), stream => stream.Write(file));
    }

    private static string FileNameOf(string sum) => sum + ".svg";
}
