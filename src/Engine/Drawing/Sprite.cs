namespace Engine.Drawing;

/// <summary>A picture: either a texture or a drawing from assets/art, which is rasterised at the size at which it is shown.</summary>
public sealed class Sprite
{
    /// <summary>The size of the largest file that <see cref="FromFile"/> accepts.</summary>
    public const int MaxFileBytes = SvgGuard.MaxFileBytes;

    private const string MissingKey = "MissingSprite";

    public Sprite(Texture texture)
    {
        Name = texture.Name;
        Texture = texture;
        ViewBox = new Rect(0, 0, texture.Width, texture.Height);
    }

    internal Sprite(string name, SvgDrawing drawing)
    {
        Name = name;
        Drawing = drawing;
        ViewBox = drawing.ViewBox;
    }

    /// <summary>A plain white area, to be tinted.</summary>
    public static Sprite White { get; } = new(Texture.White);

    /// <summary>The placeholder for pictures that are missing or broken.</summary>
    public static Sprite Missing => Find(MissingKey) ?? White;

    /// <summary>All keys that <see cref="Find"/> accepts.</summary>
    public static IEnumerable<string> Keys => ArtCatalogue.Keys;

    public string Name { get; }

    /// <summary>The view box of the drawing in its own coordinates, whose y axis points down.</summary>
    public Rect ViewBox { get; }

    /// <summary>The original size, in canvas units.</summary>
    public Vector2 Size => ViewBox.Size;

    /// <summary>Null for a drawing.</summary>
    public Texture? Texture { get; }

    internal SvgDrawing? Drawing { get; }

    /// <summary>The sprite of a key such as "icons/coin", or null.</summary>
    public static Sprite? Find(string? key) => string.IsNullOrEmpty(key) ? null : ArtCatalogue.FindSprite(key);

    /// <summary>The sprite of a key. An unknown key is logged and gives the placeholder.</summary>
    public static Sprite Get(string key) => Find(key) ?? Report(key);

    /// <summary>
    /// A drawing outside of assets/art. It may consist of shapes, groups, gradients and clip paths; others give the placeholder and an
    /// error.
    /// </summary>
    public static Sprite FromFile(string name, string svgFile) => new(name, new SvgDrawing([svgFile]) { IsForeign = true });

    /// <summary>
    /// Merges layers with the same view box, from back to front. One merged picture is drawn much faster than its layers.
    /// </summary>
    public static Sprite Merge(params string[] keys) => ArtCatalogue.Merge(keys) ?? Report(keys.FirstOrDefault(key => Find(key) is null));

    public override string ToString() => Name;

    private static Sprite Report(string? key)
    {
        Log.ErrorOnce($"There is no picture '{key}'; add assets/art/{key}.svg or name the key in assets/art/keys.json");
        return Missing;
    }
}
