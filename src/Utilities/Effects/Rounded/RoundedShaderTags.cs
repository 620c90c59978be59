/*
 * Groups three tags, each followed by values declared for it. The inspector of RoundedGraphic uses
 * PixelPerfectUi to list materials and to warn about a shader without it, SpriteRole to hide or
 * label the sprite field, and PerEdgeData to check LinkedCorners.
 */
namespace Tarnwick.SpecialEffects;

/// <summary>The tags by which a procedural shader declares what data it needs from a <see cref="RoundedGraphic"/>.</summary>
public static class RoundedShaderTags
{
    public static readonly ShaderTag PixelPerfectUi = new("PixelPerfectUI");
    public static readonly ShaderTagValue Simple = new("Simple", PixelPerfectUi);
    public static readonly ShaderTagValue Position = new("Position", PixelPerfectUi);
    public static readonly ShaderTagValue AtlasedPosition = new("AtlasedPosition", PixelPerfectUi);
    public static readonly ShaderTagValue FadePosition = new("FadePosition", PixelPerfectUi);

    public static readonly ShaderTag SpriteRole = new("SpriteRole");
    public static readonly ShaderTagValue Hide = new("Hide", SpriteRole);
    public static readonly ShaderTagValue Tile = new("Tile", SpriteRole);
    public static readonly ShaderTagValue Normal = new("Normal", SpriteRole);

    /// <summary>
    /// Compared with the graphic's corners only if the shader declares it; without it, linked and
    /// unlinked corners both pass.
    /// </summary>
    public static readonly ShaderTag PerEdgeData = new("PerEdgeData");
    public static readonly ShaderTagValue UnlinkedCourners = new("Unlinked", PerEdgeData);
    public static readonly ShaderTagValue LinkedCourners = new("Linked", PerEdgeData);
}
