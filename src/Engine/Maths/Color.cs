/*
 * Holds a colour as four floats and converts it to and from hex text. Arithmetic goes through
 * Vector4, so it treats alpha like the other channels and does not clamp the result. Clamping
 * happens only when a channel becomes a byte for hex output.
 */
using System.Globalization;

namespace Engine.Maths;

/// <summary>A colour with straight alpha; channels run from 0 to 1.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>From 0xRRGGBB.</summary>
    public static Color Hex(uint rgb, float alpha = 1) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, alpha);

    /// <summary>Reads RRGGBB or RRGGBBAA, with or without a leading '#'.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        if (text.StartsWith('#')) text = text[1..];
        color = default;
        // The length is checked without the '#', so short forms such as "FFF" fail. On failure the
        // colour stays at its default, transparent black.
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, null, out var value)) return false;
        // With eight digits the lowest byte is alpha: FF800080 splits into FF8000 and 80, which is
        // 128 / 255, about 0.5.
        color = text.Length == 6 ? Hex(value) : Hex(value >> 8, (value & 255) / 255f);
        return true;
    }

    public static Color Lerp(Color from, Color to, float t) => From(Vector4.Lerp(from.ToVector(), to.ToVector(), Mathf.Clamp01(t)));

    public static Color From(Vector4 vector) => new(vector.X, vector.Y, vector.Z, vector.W);

    public static Color operator *(Color left, Color right) => From(left.ToVector() * right.ToVector());

    /// <summary>
    /// Fades as well as darkens: White * 0.5f has alpha 0.5.
    /// </summary>
    public static Color operator *(Color color, float factor) => From(color.ToVector() * factor);

    public readonly Color WithAlpha(float alpha) => this with { A = alpha };

    public readonly Vector4 ToVector() => new(R, G, B, A);

    /// <summary>RRGGBB, as a colour tag takes it after its '#'.</summary>
    public readonly string ToHex() => $"{ToByte(R):X2}{ToByte(G):X2}{ToByte(B):X2}";

    public readonly string ToHexWithAlpha() => $"{ToHex()}{ToByte(A):X2}";

    public readonly override string ToString() => $"#{ToHexWithAlpha()}";

    /// <summary>
    /// Channels outside 0 to 1 are clamped first, since 1.5 would otherwise give 382 and a third
    /// hex digit.
    /// </summary>
    private static int ToByte(float channel) => (int)MathF.Round(Mathf.Clamp01(channel) * 255);
}
