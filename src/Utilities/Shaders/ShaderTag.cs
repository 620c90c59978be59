namespace Tarnwick.Utils;

/// <summary>A named text that a shader declares about itself.</summary>
public sealed class ShaderTag(string tag) : IGotReadOnlyName
{
    public bool Has(Material? material) => material.HasTag(tag);

    public string Get(Material material, string defaultValue = "") => material.GetTag(tag, defaultValue);

    /// <summary>The tag's value for one property. It is declared under the property's name followed by this tag's name.</summary>
    public string Get(Material material, ShaderProperty.BaseShaderPropertyIndex property) => material.GetTag(property.Name + tag);

    /// <summary>The materials with this tag that the scene uses, each once.</summary>
    public List<Material> GetTaggedMaterialsFromAssets()
    {
        var graphics = World.Current.Root.GetAllInChildren<Graphic>(includeInactive: true);
        return [.. graphics.Select(static graphic => graphic.Material).Where(Has).OfType<Material>().Distinct()];
    }

    public string GetReadOnlyName() => tag;
}

/// <summary>One of the possible values of a tag.</summary>
public sealed class ShaderTagValue(string value, ShaderTag tag) : IGotReadOnlyName
{
    public bool Has(Material? material) => material is not null && Equals(tag.Get(material));

    public bool Has(Material? material, ShaderProperty.BaseShaderPropertyIndex property) =>
        material is not null && Equals(tag.Get(material, property));

    public bool Equals(string? text) => value == text;

    public string GetReadOnlyName() => value;
}

/// <summary>The tags that every shader may declare.</summary>
public static class ShaderTags
{
    public static readonly ShaderTag ShaderTip = new("ShaderTip");
    public static readonly ShaderTag Queue = new("Queue");

    /// <summary>The values of <see cref="Queue"/>, from back to front.</summary>
    public static class Queues
    {
        public static readonly ShaderTagValue Background = new("Background", Queue);
        public static readonly ShaderTagValue Geometry = new("Geometry", Queue);
        public static readonly ShaderTagValue AlphaTest = new("AlphaTest", Queue);
        public static readonly ShaderTagValue Transparent = new("Transparent", Queue);
        public static readonly ShaderTagValue Overlay = new("Overlay", Queue);
    }
}

/// <summary>Reads the tags of a material's shader.</summary>
public static class ShaderTagExtensions
{
    public static string Get(this Material material, ShaderTag tag, string defaultValue = "") => tag.Get(material, defaultValue);

    public static bool Has(this Material? material, ShaderTag tag) => tag.Has(material);

    public static bool Has(this Material? material, ShaderTagValue value) => value.Has(material);
}
