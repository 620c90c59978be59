namespace Engine.Assets;

/// <summary>A named group of sprites: the entries "Atlas/name" of keys.json, and the files of the folder that "Atlas" names.</summary>
public sealed class SpriteAtlas
{
    private readonly string _folder;

    internal SpriteAtlas(string name, string folder)
    {
        Name = name;
        _folder = folder;
    }

    public string Name { get; }

    public static SpriteAtlas? Find(string key) => ArtCatalogue.FindAtlas(key);

    /// <summary>The sprite of that name, or null. A full key works too, so that a table can name any picture.</summary>
    public Sprite? GetSprite(string? name) =>
        string.IsNullOrEmpty(name) ? null : Sprite.Find($"{Name}/{name}") ?? Sprite.Find($"{_folder}/{name}") ?? Sprite.Find(name);
}
