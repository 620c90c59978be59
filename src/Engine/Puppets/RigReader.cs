using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Engine.Puppets;

/// <summary>Reads a rig from its file and from the file that it names as its base.</summary>
internal sealed class RigReader
{
    private const int MaxDepth = 16;

    private readonly JObject _file;
    private readonly List<string> _boneNames;
    private readonly List<string> _slotNames;

    private RigReader(JObject file)
    {
        _file = file;
        _boneNames = [.. Entries(file["bones"]).Select(bone => bone.Name)];
        _slotNames = [.. Entries(file["slots"]).Select(slot => slot.Name)];
    }

    /// <exception cref="FormatException">The file is not a valid rig.</exception>
    public static Rig Read(string key, Func<string, string> readFile)
    {
        try
        {
            return new RigReader(ReadWithBase(key, readFile)).Read(key);
        }
        catch (Exception exception)
            when (exception is JsonException or ArgumentException or InvalidOperationException or InvalidCastException)
        {
            throw new FormatException(exception.Message, exception);
        }
    }

    private static JObject ReadWithBase(string key, Func<string, string> readFile, int depth = 0)
    {
        if (depth > MaxDepth) throw new FormatException($"the base '{key}' refers back to itself");

        var own = JObject.Parse(readFile(key));
        if ((string?)own["base"] is not { } baseKey) return own;
        var merged = ReadWithBase(baseKey, readFile, depth + 1);
        merged.Merge(own, new JsonMergeSettings { MergeArrayHandling = MergeArrayHandling.Replace });
        return merged;
    }

    private static IEnumerable<JProperty> Entries(JToken? map) => (map as JObject)?.Properties() ?? [];

    private static string[] Names(JToken? list) => [.. list?.Select(name => (string)name!) ?? []];

    private static Vector2 Pair(JToken pair) => pair is JArray ? new Vector2((float)pair[0]!, (float)pair[1]!) : new Vector2((float)pair);

    private static Rect? Area(JToken? box) => box is null ? null : new Rect(Pair(box), new Vector2((float)box[2]!, (float)box[3]!));

    private static int IndexIn(List<string> names, string? name) =>
        names.IndexOf(name ?? "") is >= 0 and var index
            ? index
            : throw new FormatException($"'{name}' is unknown; use one of {string.Join(", ", names)}");

    private static BonePose ReadBonePose(JToken pose) => pose is JObject
        ? new BonePose(new Vector2((float?)pose["x"] ?? 0, (float?)pose["y"] ?? 0),
            (float?)pose["turn"] ?? 0, Pair(pose["scale"] ?? 1), (float?)pose["alpha"] ?? 1)
        : BonePose.Rest with { Turn = (float)pose };

    private static Skin ReadSkin(JToken skin) =>
        new(Names(skin["folders"]), Entries(skin["pictures"]).ToDictionary(picture => picture.Name, picture => (string)picture.Value!));

    private Rig Read(string key)
    {
        var field = Area(_file["field"]) ?? throw new FormatException("the field is missing");
        var clips = Entries(_file["clips"]).ToDictionary(clip => clip.Name, ReadClip);
        return new Rig
        {
            Name = key,
            Field = field,
            Bones = [.. Entries(_file["bones"]).Select(ReadBone)],
            Slots = [.. Entries(_file["slots"]).Select(slot => ReadSlot(slot, Area(_file["area"]) ?? field))],
            Skins = Entries(_file["skins"]).ToDictionary(skin => skin.Name, skin => ReadSkin(skin.Value)),
            Clips = clips,
            Habits = [.. Names(_file["habits"]).Select(name => clips.GetValueOrDefault(name)
                ?? throw new FormatException($"habit '{name}' is not a clip"))],
        };
    }

    private Bone ReadBone(JProperty bone, int index)
    {
        var parent = (string?)bone.Value["parent"] is { } name ? IndexIn(_boneNames[..index], name) : -1;
        return new Bone(bone.Name, parent, Pair(bone.Value["pivot"] ?? 0), (float?)bone.Value["lag"] ?? 0);
    }

    private Slot ReadSlot(JProperty slot, Rect area) => slot.Value is JObject details
        ? new Slot(slot.Name, IndexIn(_boneNames, (string?)details["bone"]),
            Area(details["area"]) ?? area, (string?)details["picture"] ?? slot.Name)
        : new Slot(slot.Name, IndexIn(_boneNames, (string?)slot.Value), area, slot.Name);

    private Clip ReadClip(JProperty clip) =>
        clip.Value.HasValues
            ? new Clip(clip.Name, [.. clip.Value.Select(ReadKey)])
            : throw new FormatException($"clip '{clip.Name}' has no keys");

    private KeyFrame ReadKey(JToken key)
    {
        var frame = new KeyFrame(
            (float?)key["at"] ?? 0,
            Enum.Parse<Ease>((string?)key["ease"] ?? nameof(Ease.InOutSine)),
            [.. _boneNames.Select(_ => BonePose.Rest)],
            new string?[_slotNames.Count]);
        WritePose(key, frame);
        return frame;
    }

    private void WritePose(JToken pose, KeyFrame frame, int depth = 0)
    {
        if ((string?)pose["pose"] is { } name)
        {
            if (depth > MaxDepth) throw new FormatException($"pose '{name}' refers back to itself");
            WritePose(_file["poses"]?[name] ?? throw new FormatException($"pose '{name}' is unknown"), frame, depth + 1);
        }

        foreach (var bone in Entries(pose).Where(entry => entry.Name is not ("at" or "ease" or "pose" or "show")))
        {
            frame.Bones[IndexIn(_boneNames, bone.Name)] = ReadBonePose(bone.Value);
        }

        foreach (var slot in Entries(pose["show"])) frame.Pictures[IndexIn(_slotNames, slot.Name)] = (string?)slot.Value;
    }
}
