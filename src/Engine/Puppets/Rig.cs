using System.Collections.Concurrent;

namespace Engine.Puppets;

/// <summary>A pivot that carries slots and other bones. With a lag, it follows its parent's turns that many seconds late.</summary>
internal sealed record Bone(string Name, int Parent, Vector2 Pivot, float Lag);

/// <summary>A place for one picture. Skins say which drawing a picture's name stands for.</summary>
internal sealed record Slot(string Name, int Bone, Rect Area, string Picture);

/// <summary>Drawings by the names of the pictures that they stand for; an empty key hides the picture.</summary>
internal sealed record Skin(string[] Folders, Dictionary<string, string> Pictures)
{
    public string? KeyOf(string picture) =>
        Pictures.GetValueOrDefault(picture)
            ?? Folders.Select(folder => $"{folder}/{picture}").FirstOrDefault(key => Sprite.Find(key) is not null);
}

/// <summary>What all puppets of a kind share: bones, slots, skins and clips. assets/puppets/README.md describes the file.</summary>
public sealed class Rig
{
    private static readonly ConcurrentDictionary<string, Rig> Loaded = new();

    public static IReadOnlyCollection<string> Keys => AssetFolder.Index("puppets", ".json").Keys;

    public required string Name { get; init; }

    public IReadOnlyDictionary<string, Clip> Clips { get; init; } = new Dictionary<string, Clip>();

    public IEnumerable<string> SkinNames => Skins.Keys;

    /// <summary>
    /// The part of the drawing that the puppet's rectangle shows. Like all of a rig it counts y downwards, as drawings do.
    /// </summary>
    internal Rect Field { get; init; } = new(0, 0, 100, 100);

    internal Bone[] Bones { get; init; } = [];
    internal Slot[] Slots { get; init; } = [];
    internal Dictionary<string, Skin> Skins { get; init; } = [];

    /// <summary>Clips that loop beneath whatever the tracks play: breathing, blinking, rotors.</summary>
    internal Clip[] Habits { get; init; } = [];

    /// <summary>A missing or broken file is reported and gives an empty rig.</summary>
    public static Rig Get(string key) => Loaded.GetOrAdd(key, Load);

    public bool HasSkin(string name) => Skins.ContainsKey(name);

    private static Rig Load(string key)
    {
        try
        {
            return RigReader.Read(key, name => File.ReadAllText(AssetFolder.PathOf($"puppets/{name}.json")));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException)
        {
            Log.Error($"puppets/{key}.json: {exception.Message}");
            return new Rig { Name = key };
        }
    }
}
