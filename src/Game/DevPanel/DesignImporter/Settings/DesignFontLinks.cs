using System.Diagnostics.CodeAnalysis;

namespace DesignImporter.Editor;

/// <summary>Which of our fonts the texts of a design get, by the names of their nodes.</summary>
public sealed partial class DesignFontLinks
{
    public List<FontStringPair> Fonts { get; } = [];

    /// <summary>An unknown name is added, for the developer to choose its font.</summary>
    /// <returns>Whether the name has both a font and a material.</returns>
    public bool TryGet(string styleName, [NotNullWhen(true)] out FontStringPair? pair)
    {
        pair = Find(styleName);
        if (pair is null)
        {
            Log.Error($"Font {styleName} not found");
            AddName(styleName);
        }

        return pair is { Font: not null, Material: not null };
    }

    public void AddName(string styleName)
    {
        if (Find(styleName) is null) Fonts.Add(new FontStringPair(styleName));
    }

    // The list's page can leave rows empty.
    private FontStringPair? Find(string styleName) => Fonts.Find(known => known?.StyleName == styleName);
}

/// <param name="material">The lettering.</param>
/// <param name="font">The weight of our typeface.</param>
public sealed partial class FontStringPair(string styleName, Lettering? material = null, FontWeight? font = null)
{
    public FontStringPair() : this("") { }

    // The list's page duplicates what is stored.
    [field: Stored]
    public string StyleName { get; set; } = styleName;

    [field: Stored]
    public Lettering? Material { get; set; } = material;

    [field: Stored]
    public FontWeight? Font { get; set; } = font;

    /// <summary>Returns to the lettering that the font has by itself.</summary>
    public void ResetMaterial()
    {
        if (Font is not null && Material is not null) Material = Lettering.Plain;
    }

    public override string ToString() => StyleName;
}
