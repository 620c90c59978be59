namespace Tarnwick.Utils;

/// <summary>One channel of a colour.</summary>
public enum ColorChanel { R, G, B, A }

/// <summary>A set of colour channels.</summary>
[Flags]
public enum ColorMask { R = 1, G = 2, B = 4, A = 8, Color = R | G | B, All = Color | A }

public static partial class TwMath
{
    public static string ToText(this ColorChanel chan) => chan.ToMask().ToText();

    public static float GetValueFrom(this ColorChanel chan, Color col) => Enum.IsDefined(chan) ? col.ToVector()[(int)chan] : col.A;

    public static void SetValueOn(this ColorChanel chan, ref Color col, float value) =>
        chan.ToMask().SetValuesOn(ref col, Color.From(new Vector4(value)));

    public static string ToText(this ColorMask mask) => mask switch
    {
        ColorMask.R => "Red",
        ColorMask.G => "Green",
        ColorMask.B => "Blue",
        ColorMask.A => "Alpha",
        ColorMask.Color => "RGB",
        ColorMask.All => "All",
        _ => "Unknown channel",
    };

    public static ColorChanel ToColorChannel(this ColorMask mask) => mask switch
    {
        ColorMask.R => ColorChanel.R,
        ColorMask.G => ColorChanel.G,
        ColorMask.B => ColorChanel.B,
        _ => ColorChanel.A,
    };

    /// <summary>Whether the channel with that index is in the mask.</summary>
    public static bool HasFlag(this ColorMask mask, int flag) => HasFlag(mask, (ColorMask)(1 << flag));

    /// <summary>Whether any of the flag's channels is set; <see cref="Enum.HasFlag"/> asks for all of them.</summary>
    public static bool HasFlag(ColorMask mask, ColorMask flag) => (mask & flag) != 0;

    public static Vector4 ToVector4(this ColorMask mask) => new((int)mask & 1, (int)mask >> 1 & 1, (int)mask >> 2 & 1, (int)mask >> 3 & 1);

    /// <summary>Blends the selected channels of the source into the target.</summary>
    public static void SetValuesOn(this ColorMask mask, ref Color target, Color source, float alpha = 1) =>
        target = Color.From(Vector4.Lerp(target.ToVector(), source.ToVector(), mask.ToVector4() * alpha));

    public static void SetValuesOn(this ColorMask mask, ref Vector4 target, Color source) =>
        target = Vector4.Lerp(target, source.ToVector(), mask.ToVector4());

    private static ColorMask ToMask(this ColorChanel chan) => Enum.IsDefined(chan) ? (ColorMask)(1 << (int)chan) : 0;
}
