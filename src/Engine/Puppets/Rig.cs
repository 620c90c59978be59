using System.Collections.Concurrent;

namespace Engine.Puppets;

/// <summary>
/// A pivot for slots and other bones. With a <paramref name="Lag"/> in seconds, it follows its parent's rotation with a delay.
/// </summary>
internal sealed record Bone(string Name, int Parent, Vector2 Pivot, float Lag);

/// <summary>The area of one picture. Skins map the picture's name to a drawing.</summary>
internal sealed record Slot(string Name, int Bone, Rect Area, string Picture);

/// <summary>Maps pictures to the keys of drawings. An empty key hides the picture.</summary>
internal sealed record Skin(string[] Folders, Dictionary<string, string> Pictures)
{
    public string? KeyOf(string picture) =>
        Pictures.GetValueOrDefault(picture)
            ?? Folders.Select(folder => $"{folder}/{picture}").FirstOrDefault(key => Sprite.Find(key) is not null);
}

/// <summary>The data of one kind of puppet: bones, slots, skins and clips. assets/puppets/README.md describes the file.</summary>
public sealed class Rig
{
    private static readonly ConcurrentDictionary<string, Rig> Loaded = new();

    public static IReadOnlyCollection<string> Keys => AssetFolder.Index("puppets", ".json").Keys;

    public required string Name { get; init; }

    public IReadOnlyDictionary<string, Clip> Clips { get; init; } = new Dictionary<string, Clip>();

    public IEnumerable<string> SkinNames => Skins.Keys;

    /// <summary>
    /// The part of the drawing that is fitted into the puppet's rectangle. In all of a rig, the y axis points down, as in SVG.
    /// </summary>
    internal Rect Field { get; init; } = new(0, 0, 100, 100);

    internal Bone[] Bones { get; init; } = [];
    internal Slot[] Slots { get; init; } = [];
    internal Dictionary<string, Skin> Skins { get; init; } = [];

    /// <summary>Clips that always loop, in addition to the tracks, such as breathing, blinking and rotors.</summary>
    internal Clip[] Habits { get; init; } = [];

    /// <summary>A missing or broken file is logged and gives an empty rig.</summary>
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
