using System.Buffers.Binary;
using System.Text;
using Newtonsoft.Json;

namespace Game.App.Saving;

/// <summary>
/// The entry that holds a sum for each of the others, so that damage is noticed even where it still reads. It is in the file that it
/// describes and so never out of step with it. It is no lock: a save without it is believed.
/// </summary>
internal static class Checksums
{
    public const string Key = "Checksums";

    private const uint Seed = uint.MaxValue;

    /// <summary>CRC-32C without its final inversion, so that it can go on from the sum of the bytes before.</summary>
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
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
        Span<byte> piece = stackalloc byte[16 * 1024];
        var sum = Seed;
        while (file.Read(piece) is > 0 and var length) sum = Of(piece[..length], sum);
        return sum;
    }

    /// <summary>The keys of the entries that have changed or gone since the game wrote them; all, if the sums cannot be read.</summary>
    public static HashSet<string> FindAltered(GameSaveDictionary table)
    {
        if (!table.TryGetValue(Key, out var text)) return [];
        var sums = Parse(text);
        return [.. table.Keys.Union(sums.Keys).Where(key => key != Key && !Fits(key))];

        bool Fits(string key) => table.TryGetValue(key, out var entry) && sums.TryGetValue(key, out var sum) && sum == Of(entry);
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
