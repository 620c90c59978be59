using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine.Drawing.Materials;

/// <summary>A fragment shader from assets/shaders. The README in that folder describes the format.</summary>
public sealed partial class Shader
{
    private const string PlainSource = "vec4 shade() { return texture(_MainTex, uv) * color; }";
    private const string SolidSource = "vec4 shade() { return color; }";

    internal Shader(string key, string source)
    {
        Key = key;
        Source = source;
        Name = NamePattern().Match(source) is { Success: true } named ? named.Groups[1].Value.Trim() : key;
        Tags = TagPattern().Matches(source).DistinctBy(tag => tag.Groups[1].Value)
            .ToDictionary(tag => tag.Groups[1].Value, tag => tag.Groups[2].Value.Trim());
        IsOpaque = Tags.GetValueOrDefault("Blend") == "Opaque";
        Keywords = [.. KeywordPattern().Matches(source).Select(keyword => keyword.Groups[1].Value).Distinct()];
        Uniforms = [.. UniformPattern().Matches(source).Select(ReadUniform)];
    }

    /// <summary>Draws a texture in the colours of the mesh. It is built in, because it also replaces broken shaders.</summary>
    public static Shader Plain { get; } = new("Plain", PlainSource);

    /// <summary>The values and keywords that all materials share.</summary>
    public static ShaderValues Globals => World.Local<ShaderValues>();

    /// <summary>The texture that is being drawn or copied.</summary>
    public static PropertyId MainTexture { get; } = "_MainTex";

    public static IEnumerable<Shader> All => ShaderLibrary.Shaders.Values;

    public string Name { get; }

    public IReadOnlyDictionary<string, string> Tags { get; }

    internal static Shader Solid { get; } = new("Solid", SolidSource);

    /// <summary>The path of its file below assets/shaders, without the extension.</summary>
    internal string Key { get; }

    /// <summary>Whether it hides everything behind its rectangle, unless it is faded.</summary>
    internal bool IsOpaque { get; }

    internal string Source { get; }

    internal string[] Keywords { get; }

    internal Uniform[] Uniforms { get; }

    public static Shader? Find(string name) => ShaderLibrary.Shaders.GetValueOrDefault(name);

    /// <summary>The shader of that name. An unknown name is logged and gives <see cref="Plain"/>.</summary>
    public static Shader Get(string name)
    {
        if (Find(name) is { } shader) return shader;
        Log.ErrorOnce($"There is no shader '{name}'; add assets/shaders/{name}.glsl or give a file the line '// Name: {name}'");
        return Plain;
    }

    public bool HasProperty(PropertyId id) => id == MainTexture || FindUniform(id) is not null;

    public override string ToString() => Name;

    internal Vector4 DefaultOf(PropertyId id) => FindUniform(id)?.Default ?? default;

    private Uniform? FindUniform(PropertyId id)
    {
        foreach (var uniform in Uniforms)
        {
            if (uniform.Id == id) return uniform;
        }

        return null;
    }

    private static Uniform ReadUniform(Match declaration)
    {
        var numbers = NumberPattern().Matches(declaration.Groups["value"].Value)
            .Select(number => float.Parse(number.ValueSpan, CultureInfo.InvariantCulture)).ToArray();
        var value = Vector4.Zero;
        for (var index = 0; index < 4 && numbers.Length > 0; index++) value[index] = numbers[Math.Min(index, numbers.Length - 1)];

        var type = declaration.Groups["array"].Success
            ? UniformKind.Array
            : Enum.Parse<UniformKind>(declaration.Groups["type"].Value, ignoreCase: true);
        return new Uniform(declaration.Groups["name"].Value, type, value);
    }

    [GeneratedRegex(@"^// Name: (.+)$", RegexOptions.Multiline)]
    private static partial Regex NamePattern();

    [GeneratedRegex(@"^// Tag (\w+): (.+)$", RegexOptions.Multiline)]
    private static partial Regex TagPattern();

    [GeneratedRegex(@"(?:#ifn?def\s+|defined\s*\(\s*)(\w+)")]
    private static partial Regex KeywordPattern();

    [GeneratedRegex(
        @"^uniform (?<type>float|vec[234]|mat4|sampler2D) (?<name>\w+)(?<array>\[\d+\])?(?: = (?<value>[^;]+))?;",
        RegexOptions.Multiline)]
    private static partial Regex UniformPattern();

    [GeneratedRegex(@"(?<!\w)-?\d*\.?\d+")]
    private static partial Regex NumberPattern();
}

internal enum UniformKind { Float, Vec2, Vec3, Vec4, Mat4, Sampler2D, Array }

/// <summary>A uniform that a shader declares.</summary>
internal sealed record Uniform(PropertyId Id, UniformKind Type, Vector4 Default);
