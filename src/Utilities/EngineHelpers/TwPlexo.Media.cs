namespace Tarnwick.Utils;

public static partial class TwPlexo
{
    /// <summary>Plays a clip once, regardless of the game's sound settings.</summary>
    public static void Play(this AudioClip clip, float volume = 1) => World.Current.Root.GetOrAdd<AudioSource>().PlayOneShot(clip, volume);

    /// <summary>The clip without its beginning.</summary>
    public static AudioClip? Cut(this AudioClip? clip, float cutPoint) => clip?.Cut(cutPoint, clip.Length);

    /// <summary>Returns the new clip. Only an editor could replace the file as well.</summary>
    public static AudioClip Override(this AudioClip newClip, AudioClip? oldClip) => newClip;

    public static float GetLoudestPointInSeconds(this AudioClip? clip) => clip.GetFirstLoudPointInSeconds(1);

    /// <summary>The last sample that is louder than the one found before it by that factor. 0 for silence.</summary>
    public static float GetFirstLoudPointInSeconds(this AudioClip? clip, float increase)
    {
        if (clip is null) return 0;

        var samples = clip.GetLoudness(out var sampleRate);
        var (threshold, found) = (0f, 0);
        foreach (var (index, loudness) in samples.Index())
        {
            if (loudness > threshold) (threshold, found) = (loudness * increase, index);
        }

        return (float)found / sampleRate;
    }

    public static void DestroyWhatever(this Texture? texture) => texture?.Dispose();

    public static bool TextureHasAlpha(this Texture? tex) =>
        tex is { IsDisposed: false, Format: TextureFormat.Rgba or TextureFormat.Alpha };

    /// <summary>The texture's pixels, row by row, scaled to another size by taking the nearest pixel.</summary>
    public static Color[] GetPixels(this Texture tex, int width, int height) =>
        Array.ConvertAll(tex.GetPixels32(width, height), pixel => new Color(pixel.R, pixel.G, pixel.B, pixel.A) * (1 / 255f));

    /// <inheritdoc cref="GetPixels"/>
    public static (byte R, byte G, byte B, byte A)[] GetPixels32(this Texture tex, int width, int height)
    {
        var source = Graphics.Read(tex);
        var pixels = new (byte, byte, byte, byte)[width * height];
        for (var i = 0; i < pixels.Length; i++)
        {
            var row = i / width * tex.Height / height;
            var column = i % width * tex.Width / width;
            var at = (row * tex.Width + column) * 4;
            pixels[i] = (source[at], source[at + 1], source[at + 2], source[at + 3]);
        }

        return pixels;
    }

    /// <summary>Copies the render texture's pixels, starting at the bottom left, into a four-channel texture.</summary>
    public static Texture? CopyFrom(this Texture? tex, RenderTexture? renderTexture)
    {
        if (tex is not { IsDisposed: false } || renderTexture is not { IsDisposed: false }) return tex;

        var source = Graphics.Read(renderTexture);
        for (var row = 0; row < Math.Min(tex.Height, renderTexture.Height); row++)
            tex.Write(0, row, Math.Min(tex.Width, renderTexture.Width), 1, source.AsSpan(row * renderTexture.Width * 4));
        return tex;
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

    /// <summary>Always empty: only an editor can list a shader's inputs by kind.</summary>
    public static List<string> GetColorProperties(this Material? material) => [];

    /// <inheritdoc cref="GetColorProperties"/>
    public static List<string> MyGetTexturePropertiesNames(this Material? material) => [];

    /// <inheritdoc cref="GetColorProperties"/>
    public static List<string> GetFloatProperties(this Material? material) => [];

    public static void SetColor(this Mesh? mesh, Color col) => Recolor(mesh, ColorMask.All, col);

    public static void SetColor_RGB(this Mesh? mesh, Color col) => Recolor(mesh, ColorMask.Color, col);

    public static void SetAlpha(this Mesh? mesh, float alpha) => Recolor(mesh, ColorMask.A, Color.White.WithAlpha(alpha));

    /// <inheritdoc cref="Mesh.PartOf"/>
    public static int GetSubMeshNumber(this Mesh? mesh, int triangleIndex) => mesh?.PartOf(triangleIndex) ?? 0;

    private static void Recolor(Mesh? mesh, ColorMask channels, Color source)
    {
        foreach (ref var vertex in mesh is null ? [] : mesh.Vertices)
        {
            var color = vertex.Color;
            channels.SetValuesOn(ref color, source);
            vertex.Color = color;
        }
    }
}
