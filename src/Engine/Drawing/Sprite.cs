namespace Engine.Drawing;

/// <summary>A picture: a drawing from assets/art, which is rasterised for whatever size it is shown at, or a texture.</summary>
public sealed class Sprite
{
    private const string MissingKey = "MissingSprite";

    public Sprite(Texture texture) => (Name, Texture, ViewBox) = (texture.Name, texture, new Rect(0, 0, texture.Width, texture.Height));

    internal Sprite(string name, SvgDrawing drawing) => (Name, Drawing, ViewBox) = (name, drawing, drawing.ViewBox);

    /// <summary>Plain white, to be tinted.</summary>
    public static Sprite White { get; } = new(Texture.White);

    /// <summary>Stands in for a picture that is missing or broken.</summary>
    public static Sprite Missing => Find(MissingKey) ?? White;

    /// <summary>All keys that <see cref="Find"/> knows of.</summary>
    public static IEnumerable<string> Keys => ArtCatalogue.Keys;

    public string Name { get; }

    /// <summary>The frame of the drawing in its own coordinates, in which y runs downwards.</summary>
    public Rect ViewBox { get; }

    /// <summary>The size it was drawn at, in canvas units.</summary>
    public Vector2 Size => ViewBox.Size;

    /// <summary>Null for a drawing.</summary>
    public Texture? Texture { get; }

    internal SvgDrawing? Drawing { get; }

    /// <summary>The sprite of a key such as "icons/coin", or null.</summary>
    public static Sprite? Find(string? key) => string.IsNullOrEmpty(key) ? null : ArtCatalogue.FindSprite(key);

    /// <summary>The sprite of a key; an unknown key is reported and gives the placeholder.</summary>
    public static Sprite Get(string key) => Find(key) ?? Report(key);

    /// <summary>One picture made of layers that share a frame, back to front. Far cheaper to draw than the layers one by one.</summary>
    public static Sprite Merge(params string[] keys) => ArtCatalogue.Merge(keys) ?? Report(keys.FirstOrDefault(key => Find(key) is null));

    public override string ToString() => Name;

    private static Sprite Report(string? key)
    {
        Log.ErrorOnce($"There is no picture '{key}'; add assets/art/{key}.svg or name the key in assets/art/keys.json");
        return Missing;
    }
}
