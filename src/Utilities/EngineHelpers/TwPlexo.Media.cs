namespace Tarnwick.Utils;

public static partial class TwPlexo
{
    /// <summary>Plays a clip once, outside the game's own sound settings.</summary>
    public static void Play(this AudioClip clip, float volume = 1) => World.Current.Root.GetOrAdd<AudioSource>().PlayOneShot(clip, volume);

    public static void DestroyWhatever(this Texture? texture) => texture?.Dispose();

    /// <summary>The nearest pixels for another size, row by row.</summary>
    public static Color[] GetPixels(this Texture tex, int width, int height) =>
        Array.ConvertAll(tex.GetPixels32(width, height), pixel => new Color(pixel.R, pixel.G, pixel.B, pixel.A) * (1 / 255f));

    /// <inheritdoc cref="GetPixels"/>
    public static (byte R, byte G, byte B, byte A)[] GetPixels32(this Texture tex, int width, int height)
    {
        var source = tex.Pixels;
        var pixels = new (byte, byte, byte, byte)[width * height];
        for (var i = 0; i < pixels.Length; i++)
        {
            var at = i / width * tex.Height / height * tex.Width + i % width * tex.Width / width;
            pixels[i] = tex.Format == TextureFormat.Alpha
                ? (source[at], source[at], source[at], source[at])
                : (source[at * 4], source[at * 4 + 1], source[at * 4 + 2], source[at * 4 + 3]);
        }

        return pixels;
    }

    public static void SetShaderKeyword(this ShaderValues? mat, string? keyword, bool isTrue)
    {
        if (!keyword.IsNullOrEmpty()) mat?.SetKeyword(keyword, isTrue);
    }

    public static void SetShaderKeyword(string? keyword, bool isTrue) => Shader.Globals.SetShaderKeyword(keyword, isTrue);

    public static void ToggleShaderKeywords(bool value, string ifTrue, string iFalse)
    {
        SetShaderKeyword(value ? iFalse : ifTrue, false);
        SetShaderKeyword(value ? ifTrue : iFalse, true);
    }

    public static bool GetKeyword(this Material mat, string keyword) => mat.IsKeywordEnabled(keyword);

    public static bool HasTag(this Material? mat, string tag, string defaultValue = "") =>
        mat?.GetTag(tag, defaultValue) is { Length: > 0 };

    public static void SetColor(this Mesh? mesh, Color col) => Recolor(mesh, ColorMask.All, col);

    public static void SetColor_RGB(this Mesh? mesh, Color col) => Recolor(mesh, ColorMask.Color, col);

    public static void SetAlpha(this Mesh? mesh, float alpha) => Recolor(mesh, ColorMask.A, Color.White.WithAlpha(alpha));

    private static void Recolor(Mesh? mesh, ColorMask channels, Color source)
    {
        foreach (ref var vertex in mesh == null ? [] : mesh.Vertices)
        {
            var color = vertex.Color;
            channels.SetValuesOn(ref color, source);
            vertex.Color = color;
        }
    }
}
