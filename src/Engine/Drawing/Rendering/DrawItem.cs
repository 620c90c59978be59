namespace Engine.Drawing.Rendering;

/// <summary>One part of a mesh as it appears in one frame.</summary>
internal struct DrawItem
{
    public MeshPart Part;
    public Matrix3x2 ToPixels;
    public uint Tint;
    public DrawState State;

    /// <summary>The pixels that it may change.</summary>
    public PixelRect Bounds;

    /// <summary>The pixels in which nothing shines through it.</summary>
    public PixelRect Cover;

    /// <summary>Differs from that of the last frame when it would look different.</summary>
    public int Signature;
}

/// <summary>What has to be the same for items to share a draw call.</summary>
/// <param name="IsTexelExact">Each texel lands on one pixel, so one is read in place of four.</param>
internal readonly record struct DrawState(
    Shader Shader, Material? Material, Texture? Texture, bool Blends, PixelRect Scissor, RoundClip? RoundClip, bool IsTexelExact = false);

/// <summary>A rounded or turned mask, which a scissor cannot do.</summary>
internal readonly record struct RoundClip(Matrix3x2 FromPixels, Vector2 HalfSize, Vector4 Radii);
