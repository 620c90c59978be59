namespace Engine.Drawing.Materials;

/// <summary>A shader with values for its properties. Missing values come from the globals, then from the shader's defaults.</summary>
public sealed class Material : ShaderValues
{
    public Material(Shader shader)
    {
        Shader = shader;
        Name = shader.Name;
    }

    /// <summary>An unknown shader is logged and replaced by <see cref="Shader.Plain"/>.</summary>
    public Material(string shaderName) : this(Shader.Get(shaderName)) { }

    /// <summary>An independent copy.</summary>
    public Material(Material original) : base(original)
    {
        Shader = original.Shader;
        Name = original.Name;
    }

    public string Name { get; set; }

    public Shader Shader { get; set; }

    public bool HasProperty(PropertyId id) => Shader.HasProperty(id);

    public string GetTag(string tag, string fallback = "") => Shader.Tags.GetValueOrDefault(tag, fallback);

    public override string ToString() => Name;

    protected override Vector4 DefaultOf(PropertyId id) => Shader.DefaultOf(id);
}
