/*
 * Keeps each kind of value in its own dictionary by property id, and enabled keywords in a set.
 * Floats, colours and texture tilings have no store of their own: they are converted to and from
 * vectors. ShaderInputs asks Holds whether an object has an id before reading from it, and
 * otherwise moves on to the next object or the shader's default.
 */
namespace Engine.Drawing.Materials;

/// <summary>Values and keywords for shaders, either those of one material or the global ones.</summary>
public class ShaderValues
{
    private static readonly Vector4 Untiled = new(1, 1, 0, 0);

    private readonly Dictionary<PropertyId, Vector4> _vectors = [];
    private readonly Dictionary<PropertyId, Vector4[]> _arrays = [];
    private readonly Dictionary<PropertyId, Matrix4x4> _matrices = [];
    private readonly Dictionary<PropertyId, Texture?> _textures = [];
    private readonly HashSet<string> _keywords = [];

    public ShaderValues() { }

    /// <summary>
    /// The collections are copied, so later Set calls on one object do not affect the other, but
    /// both share the same arrays and textures.
    /// </summary>
    protected ShaderValues(ShaderValues original)
    {
        _vectors = new(original._vectors);
        _arrays = new(original._arrays);
        _matrices = new(original._matrices);
        _textures = new(original._textures);
        _keywords = [.. original._keywords];
    }

    public float GetFloat(PropertyId id) => GetVector(id).X;

    public void SetFloat(PropertyId id, float value) => SetVector(id, new Vector4(value, 0, 0, 0));

    public Vector4 GetVector(PropertyId id) => _vectors.TryGetValue(id, out var value) ? value : DefaultOf(id);

    public void SetVector(PropertyId id, Vector4 value) => _vectors[id] = value;

    public Color GetColor(PropertyId id) => Color.From(GetVector(id));

    public void SetColor(PropertyId id, Color value) => SetVector(id, value.ToVector());

    public Vector4[]? GetVectorArray(PropertyId id) => _arrays.GetValueOrDefault(id);

    /// <summary>
    /// Keeps the array itself, so later changes to its elements show up here.
    /// </summary>
    public void SetVectorArray(PropertyId id, Vector4[] values) => _arrays[id] = values;

    public Matrix4x4 GetMatrix(PropertyId id) => _matrices.GetValueOrDefault(id);

    public void SetMatrix(PropertyId id, Matrix4x4 value) => _matrices[id] = value;

    public Texture? GetTexture(PropertyId id) => _textures.GetValueOrDefault(id);

    public void SetTexture(PropertyId id, Texture? texture) => _textures[id] = texture;

    /// <summary>A texture's offset (position) and scale (size). Shaders read it as NAME_ST: scale in xy, offset in zw.</summary>
    public Rect GetTiling(PropertyId texture)
    {
        // A stored (2, 3, 0.5, 0) becomes a Rect at 0.5, 0 with size 2, 3. Without a stored
        // tiling, Untiled gives position 0, 0 and size 1, 1; DefaultOf is not asked.
        var tiling = _vectors.GetValueOrDefault(TilingOf(texture), Untiled);
        return new Rect(tiling.Z, tiling.W, tiling.X, tiling.Y);
    }

    public void SetTiling(PropertyId texture, Rect tiling) =>
        SetVector(TilingOf(texture), new Vector4(tiling.Width, tiling.Height, tiling.X, tiling.Y));

    public bool IsKeywordEnabled(string keyword) => _keywords.Contains(keyword);

    public void SetKeyword(string keyword, bool enabled)
    {
        if (enabled) _keywords.Add(keyword);
        else _keywords.Remove(keyword);
    }

    /// <summary>
    /// A texture set to null does not count, so ShaderInputs goes on to the next object.
    /// </summary>
    internal bool Holds(PropertyId id) =>
        _vectors.ContainsKey(id) || GetTexture(id) is not null || _matrices.ContainsKey(id) || _arrays.ContainsKey(id);

    protected virtual Vector4 DefaultOf(PropertyId id) => default;

    private static PropertyId TilingOf(PropertyId texture) => texture.Name + "_ST";
}
