namespace Engine.Drawing.Rendering;

/// <summary>One part of a mesh as it appears in one frame.</summary>
internal struct DrawItem
{
    public MeshPart Part;
    public Matrix3x2 ToPixels;
    public uint Tint;
    public DrawState State;

    /// <summary>The pixels that it can change.</summary>
    public PixelRect Bounds;

    /// <summary>The pixels that it covers completely.</summary>
    public PixelRect Cover;

    /// <summary>The pixels inside the bounds that it leaves unchanged.</summary>
    public PixelRect Hole;

    /// <summary>A hash of everything that affects how it looks, to detect changes between frames.</summary>
    public int Signature;
}

/// <summary>The OpenGL state of an item. Items with the same state can share a draw call.</summary>
/// <param name="IsTexelExact">Each texel maps to exactly one pixel, so no interpolation is needed.</param>
/// <param name="PropertyBlock">The values that replace those of the material.</param>
internal readonly record struct DrawState(
    Shader Shader, Material? Material, Texture? Texture, bool Blends, PixelRect Scissor, RoundClip? RoundClip, bool IsTexelExact = false,
    ShaderValues? PropertyBlock = null)
{
    public ShaderInputs Inputs(ShaderValues globals) => new(Shader, Material, PropertyBlock, globals);
}

/// <summary>A rounded or rotated mask, for which a scissor rectangle is not enough.</summary>
internal readonly record struct RoundClip(Matrix3x2 FromPixels, Vector2 HalfSize, Vector4 Radii);
