using System.Text.RegularExpressions;

namespace Engine.Drawing.Materials;

/// <summary>All shaders of assets/shaders, which are read once.</summary>
internal static partial class ShaderLibrary
{
    private const int MaxIncludeDepth = 8;

    private static readonly Dictionary<string, string> Includes = AssetFolder.Index("shaders", ".inc");

    public static IReadOnlyDictionary<string, Shader> Shaders { get; } = AssetFolder.Index("shaders", ".glsl")
        .Select(file => new Shader(file.Key, Read(file.Value, 0)))
        .DistinctBy(shader => shader.Name)
        .ToDictionary(shader => shader.Name);

    // A read error is put into the source, so that the shader compiler reports it with the name of the shader.
    private static string Read(string file, int depth)
    {
        try
        {
            return IncludePattern().Replace(File.ReadAllText(file), include =>
                depth < MaxIncludeDepth && Includes.TryGetValue(include.Groups[1].Value, out var included)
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
