/*
 * Makes damaged versions of a save from a given source of chance, so that the same save and the
 * same state of that source give the same damage. To copies the save, with or without its
 * checksums, lets one of Kinds damage the copy, and on demand writes new checksums over the
 * damaged values. Cut and FlipBits work on the bytes of the finished file, while the other kinds
 * change the entries first and write the file afterwards. A test reads the result back with
 * ReadableEntries and learns from Changes whether the damage reached any value.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Endurance.Saves;

/// <summary>What is done to the checksums of a damaged save. Unless they are kept, the damage can only be detected by the values.</summary>
internal enum Sums { Kept, Removed, MadeToFit }

/// <summary>One damaged version of a save.</summary>
/// <param name="IsPlain">Whether the damage can be detected without checksums.</param>
internal sealed record Harm(string Kind, string Details, byte[] Bytes, bool IsPlain = false)
{
    public const string EntryMissing = "an entry missing";

    /// <summary>
    /// JSON source that Change writes verbatim: "null" is the JSON literal here, while a null
    /// reference in such a list means that the member is removed.
    /// </summary>
    private static readonly string[] WrongValues =
        ["null", "\"text\"", "\"NaN\"", "\"\"", "true", "7", "0.5", "[]", "[null]", "{}", "{\"a\":1}"];
    private static readonly string[] NoNumbers = ["NaN", "Infinity", "-Infinity", "1e999"];

    /// <summary>
    /// Values at or near the limits of number types: 3e38 still fits a float, 1e308 only a double,
    /// and the last four are the limits of int and long.
    /// </summary>
    private static readonly string[] OddNumbers =
        ["1e308", "-1e308", "3e38", "1e30", "-1", "-100000", "2147483647", "-2147483648", "9223372036854775807", "-9223372036854775808"];

    /// <summary>
    /// The first and last second of a DateTime, and the longest TimeSpan without its fraction.
    /// </summary>
    private static readonly string[] OddTimes = ["\"0001-01-01T00:00:00\"", "\"9999-12-31T23:59:59\"", "\"10675199.02:48:05\""];

    private static readonly string[] Strangers =
        ["Game.Nowhere.Nothing, Game", "System.Diagnostics.Process, System.Diagnostics.Process", "Game.App.Saving.VersionService, Game"];

    /// <summary>
    /// One of these 13 is picked with equal chance, so a kind that is listed twice comes twice as
    /// often: bits are flipped in 2 of 13 cases.
    /// </summary>
    private static readonly Func<Dictionary<string, string>, Random, Harm>[] Kinds =
    [
        Cut, FlipBits, FlipBits, DropEntry, SpoilEntry,
        (save, random) => Change(save, random, "a member missing", token => token.Parent is JProperty, [null]),
        (save, random) => Change(save, random, "a value of the wrong type", _ => true, WrongValues),
        (save, random) => Change(save, random, "a value of the wrong type", _ => true, WrongValues),
        (save, random) => Change(save, random, "an unknown class", IsClassName, [.. Strangers.Select(JsonConvert.ToString)], isPlain: true),
        (save, random) => Change(save, random, "NaN or infinity", token => token.Type == JTokenType.Float, NoNumbers, isPlain: true),
        (save, random) => Change(save, random, "a huge or negative number", IsNumber, OddNumbers),
        (save, random) => Change(save, random, "a huge or negative number", IsNumber, OddNumbers),
        (save, random) => Change(save, random, "an extreme time", IsTime, OddTimes),
    ];

    public static Harm To(Dictionary<string, string> save, Sums sums, Random random)
    {
        // The damage is done to a new dictionary, because some kinds remove or overwrite entries,
        // and the caller's save must stay intact for the next round. Kept checksums are an entry
        // like the others and can be hit themselves.
        var harm = Pick(Kinds, random)(new(save.Where(entry => sums == Sums.Kept || entry.Key != Checksums.Key)), random);
        // Checksums cannot be fitted to a file that no longer parses, so it is returned without
        // any.
        if (sums != Sums.MadeToFit || harm.ReadableEntries() is not { } entries) return harm;

        entries[Checksums.Key] = JsonConvert.SerializeObject(entries.ToDictionary(entry => entry.Key, entry => Checksums.Of(entry.Value)));
        return harm with { Bytes = FileOf(entries) };
    }

    public static byte[] FileOf(Dictionary<string, string> save) => Encoding.UTF8.GetBytes(new GameSaveDictionary(save).ToJson());

    public static Harm Cut(Dictionary<string, string> save, Random random)
    {
        var file = FileOf(save);
        // One file in ten is empty. The others lose at least their last byte, since the upper
        // bound of Next is exclusive.
        var length = random.Next(10) == 0 ? 0 : random.Next(file.Length);
        return new("cut", $"after {length} bytes", file[..length], IsPlain: true);
    }

    public static Harm SpoilEntry(Dictionary<string, string> save, Random random)
    {
        string key = Pick([.. save.Keys], random);
        return new("an entry that is not JSON", key, FileOf(new(save) { [key] = "{\"torn" }), IsPlain: true);
    }

    /// <summary>Returns null when the file as a whole cannot be parsed.</summary>
    public Dictionary<string, string>? ReadableEntries()
    {
        try
        {
            // GetString replaces invalid bytes instead of throwing, so a flipped bit within a text
            // gives a changed value rather than an unreadable file.
            return new(GameSaveDictionary.Parse(Encoding.UTF8.GetString(Bytes)));
        }
        catch (Exception)
        {
            return null;
        }
    }

    /// <summary>Whether any entry other than the checksums has changed.</summary>
    public bool Changes(Dictionary<string, string> save) => ReadableEntries() is not { } left
        || save.Any(entry => entry.Key != Checksums.Key && left.GetValueOrDefault(entry.Key) != entry.Value);

    private static Harm FlipBits(Dictionary<string, string> save, Random random)
    {
        var file = FileOf(save);
        // One bit is flipped in three of five cases, otherwise 3 or 20. A place can be drawn
        // twice.
        int[] places = [.. Enumerable.Range(0, Pick([1, 1, 1, 3, 20], random)).Select(_ => random.Next(file.Length))];
        foreach (int place in places) file[place] ^= (byte)(1 << random.Next(8));
        // Quotes up to 60 bytes around the first place: for place 100, bytes 60 to 119.
        return new("bits flipped", Encoding.UTF8.GetString(file[Math.Max(0, places[0] - 40)..].Take(60).ToArray()), file);
    }

    private static Harm DropEntry(Dictionary<string, string> save, Random random)
    {
        string key = Pick([.. save.Keys], random);
        save.Remove(key);
        return new(EntryMissing, key, FileOf(save));
    }

    // All members of all classes are equally likely, whatever the length of the lists that contain them. All checksums count as one.
    private static Harm Change(
        Dictionary<string, string> save, Random random, string kind, Func<JToken, bool> suits, string?[] values, bool isPlain = false)
    {
        // Groups by entry and member name, then picks a group and a token within it. A list of 50
        // objects with an "id" each thus gives one group for "id". Tokens without a member name,
        // such as list elements or the entry's own value, share one group per entry.
        var places = save.SelectMany(entry => Parse(entry.Value).Descendants(), (entry, token) => (entry.Key, Token: token))
            .Where(place => place.Token is not JProperty && suits(place.Token))
            .GroupBy(place => (place.Key, place.Key == Checksums.Key ? null : (place.Token.Parent as JProperty)?.Name));
        var (key, token) = Pick([.. Pick([.. places], random)], random);
        // Root and path must be read before the change, which detaches the token from its tree.
        var root = token.Root;
        var path = token.Path;
        var value = Pick(values, random);

        // Removing the parent takes the member's name away together with its value. JRaw writes
        // its text unchecked, so even NaN gets into the file.
        if (value is null) token.Parent!.Remove();
        else token.Replace(new JRaw(value));
        save[key] = root.First!.ToString(Formatting.None);
        // The path starts with "[0]", the index in the wrapping array, so its first three
        // characters are cut: "[0].a" becomes ".a".
        return new(kind, $"{key}{path[3..]} = {value}", FileOf(save), isPlain);
    }

    // Wrapped in an array, so that the entry as a whole has a parent too and can be replaced.
    private static JArray Parse(string entry) =>
        JsonConvert.DeserializeObject<JArray>($"[{entry}]", new JsonSerializerSettings { DateParseHandling = DateParseHandling.None })!;

    private static bool IsClassName(JToken token) => token.Parent is JProperty { Name: "$type" };

    private static bool IsNumber(JToken token) => token.Type is JTokenType.Integer or JTokenType.Float;

    /// <summary>
    /// Dates and times are still strings here, because Parse switches date parsing off. Two colons
    /// tell them apart, as in "10:20:30".
    /// </summary>
    private static bool IsTime(JToken token) => token is JValue { Value: string text } && text.Count(':') >= 2;

    /// <summary>
    /// Needs at least one item: for an empty array Next(0) returns 0, and the access throws.
    /// </summary>
    private static T Pick<T>(T[] items, Random random) => items[random.Next(items.Length)];
}
