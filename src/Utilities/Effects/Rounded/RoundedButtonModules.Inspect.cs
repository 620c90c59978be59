/*
 * Draws the pages of the layout modules. A module has no reference to its graphic, so the
 * graphic's page stores itself in Inspected before it lists the modules. The explicit Inspect then
 * passes it to the module's override, which changes the graphic's Place.
 */
namespace Tarnwick.SpecialEffects;

public abstract partial class RoundedButtonModuleBase : IDUVO
{
    /// <summary>The graphic whose page is being drawn.</summary>
    internal static RoundedGraphic? Inspected { get => World.Local<Target>().Graphic; set => World.Local<Target>().Graphic = value; }

    void IDUVO.Inspect()
    {
        if (Inspected is { IsDestroyed: false } graphic) Inspect(graphic);
    }

    protected abstract void Inspect(RoundedGraphic graphic);

    private sealed class Target
    {
        public RoundedGraphic? Graphic { get; set; }
    }
}

public sealed partial class RoundedButtonStretchedUniformOffset
{
    /// <summary>
    /// Isn't encoded or read from the graphic, so the slider starts at 0 whatever the current
    /// offsets are.
    /// </summary>
    private float _offset;

    protected override void Inspect(RoundedGraphic graphic)
    {
        if ("Stretch Anchors".DuvoLabel().Click().Nl())
            graphic.Place = graphic.Place with { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One };
        if ($"Refresh size ({Size})".DuvoLabel().Click().Nl()) Size = MathF.Max(graphic.GameObject.Width, graphic.GameObject.Height);

        // The slider also reports the clicks above, which must not change the offsets.
        var offset = _offset;
        "Offset".DuvoLabel(90).Edit(ref offset, -Size, Size).Nl();
        if (offset == _offset) return;

        _offset = offset;
        // Opposite signs move both corners inwards: 10 insets each side by 10, and -10 lets the
        // graphic stick out.
        graphic.Place = graphic.Place.WithOffsets(new Vector2(offset), new Vector2(-offset));
    }
}

public sealed partial class RoundedButtonNativeSizeForOverlayOffset
{
    /// <summary>
    /// Needs a material with a texture in the referenced property. A 64 by 32 texture tiled 2 by 3
    /// gives a size of 128 by 96.
    /// </summary>
    protected override void Inspect(RoundedGraphic graphic)
    {
        if (graphic.Material is not { } material) "No Material".DuvoLabel().WriteWarning();
        else if (ReferenceTexture.Get(material) is not { } texture) $"{ReferenceTexture} has no texture".DuvoLabel().WriteHint();
        else if ("Set Native Size for Texture, using it's Tile/Offset".DuvoLabel().Click().Nl())
            graphic.Place = graphic.Place with { Size = ReferenceTexture.GetTiling(material) * new Vector2(texture.Width, texture.Height) };
    }
}
