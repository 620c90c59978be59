using System.Buffers.Binary;
using System.Text;
using Game.App.Saving.Entries;
using Newtonsoft.Json;

namespace Game.App.Saving;

/// <summary>
/// An entry of the save with a checksum of each other entry, which reveals damage that is still valid JSON. It does not prevent
/// cheating: a save without this entry is accepted.
/// </summary>
internal static class Checksums
{
    public const string Key = "Checksums";

    private const uint Seed = uint.MaxValue;

    /// <summary>CRC-32C without the final inversion, so that the checksum of earlier bytes can be continued.</summary>
    public static uint Of(ReadOnlySpan<byte> bytes, uint sum = Seed)
    {
        for (; bytes.Length >= sizeof(ulong); bytes = bytes[sizeof(ulong)..])
            sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (var rest in bytes) sum = BitOperations.Crc32C(sum, rest);
        return sum;
    }

    public static uint Of(string? text) => Of(Encoding.UTF8.GetBytes(text ?? ""));

    public static uint OfFile(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
        Span<byte> piece = stackalloc byte[16 * 1024];
        var sum = Seed;
        while (file.Read(piece) is > 0 and var length) sum = Of(piece[..length], sum);
        return sum;
    }

    /// <summary>
    /// Finds the entries that were changed or removed after the game wrote them. If the checksums are damaged, those are all.
    /// </summary>
    public static StoredSave Verify(GameSaveDictionary table)
    {
        if (!table.TryGetValue(Key, out var text)) return new(table, []);
        var sums = Parse(text);
        var altered = table.Keys.Union(sums.Keys).Where(key => key != Key && !IsIntact(key));
        return new(table, [.. altered]) { ListsAllEntries = sums.Count > 0 };

        bool IsIntact(string key) => table.TryGetValue(key, out var entry) && sums.TryGetValue(key, out var sum) && sum == Of(entry);
    }

    private static Dictionary<string, uint> Parse(string? text)
    {
        try
        {
            return JsonConvert.DeserializeObject<Dictionary<string, uint>>(text ?? "") ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
