namespace Engine.Drawing.Materials;

/// <summary>A shader with values of its own. What it does not set comes from the globals, then from the shader's defaults.</summary>
public sealed class Material : ShaderValues
{
    public Material(Shader shader) => (Shader, Name) = (shader, shader.Name);

    /// <summary>An unknown shader is reported and replaced by the one that draws plain pictures.</summary>
    public Material(string shaderName) : this(Shader.Get(shaderName)) { }

    /// <summary>A copy that changes without changing the original.</summary>
    public Material(Material original) : base(original) => (Shader, Name) = (original.Shader, original.Name);

    public string Name { get; set; }

    public Shader Shader { get; set; }

    public bool HasProperty(PropertyId id) => Shader.HasProperty(id);

    public string GetTag(string tag, string fallback = "") => Shader.Tags.GetValueOrDefault(tag, fallback);

    public override string ToString() => Name;

    protected override Vector4 DefaultOf(PropertyId id) => Shader.DefaultOf(id);
}
