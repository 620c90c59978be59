using System.Text.RegularExpressions;

namespace Engine.Drawing.Materials;

/// <summary>Reads assets/shaders once.</summary>
internal static partial class ShaderLibrary
{
    private const int DeepestInclude = 8;

    private static readonly Dictionary<string, string> Includes = AssetFolder.Index("shaders", ".inc");

    public static IReadOnlyDictionary<string, Shader> Shaders { get; } = AssetFolder.Index("shaders", ".glsl")
        .Select(file => new Shader(file.Key, Read(file.Value, 0)))
        .DistinctBy(shader => shader.Name)
        .ToDictionary(shader => shader.Name);

    // What cannot be read becomes an error of the shader compiler, which is reported with the name of the shader.
    private static string Read(string file, int depth)
    {
        try
        {
            return IncludePattern().Replace(File.ReadAllText(file), include =>
                depth < DeepestInclude && Includes.TryGetValue(include.Groups[1].Value, out var included)
                    ? Read(included, depth + 1)
                    : $"#error cannot include {include.Groups[1].Value}.inc");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return $"#error cannot read {Path.GetFileName(file)}";
        }
    }

    [GeneratedRegex("""^#include "(.+)\.inc"\r?$""", RegexOptions.Multiline)]
    private static partial Regex IncludePattern();
}
