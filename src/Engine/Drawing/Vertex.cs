using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>A vertex of a mesh. Shaders read the channels as uv, uv1, uv2 and uv3.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector2 position, Color color, Vector2 uv = default)
{
    public Vector2 Position = position;
    public Vector2 Uv = uv;
    public Vector4 Uv1;
    public Vector4 Uv2;
    public Vector4 Uv3;
    internal uint PackedColor = Pack(color);

    /// <summary>Set while drawing, so that fading and tinting need no new mesh.</summary>
    internal uint PackedTint;

    /// <summary>Stored with eight bits per channel.</summary>
    public Color Color
    {
        readonly get => new(Channel(0), Channel(8), Channel(16), Channel(24));
        set => PackedColor = Pack(value);
    }

    internal static uint Pack(Color color) => Byte(color.R) | Byte(color.G) << 8 | Byte(color.B) << 16 | Byte(color.A) << 24;

    private static uint Byte(float channel) => (uint)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);

    private readonly float Channel(int shift) => (PackedColor >> shift & 255) / 255f;
}
