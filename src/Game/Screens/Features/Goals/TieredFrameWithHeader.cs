namespace Game.Screens.Features.Goals;

/// <summary>The frame of a goal or an investment. Its tier selects the material: paper, cardboard, enamel, gold or velvet.</summary>
public sealed class TieredFrameWithHeader(float headerHeight = TieredFrameWithHeader.HeaderHeight) : InnerViewGeneric<int>
{
    public const float HeaderHeight = 92;

    // Taller than the header, because the velvet's ermine trim hangs over the header's lower edge.
    private const float PictureHeight = 116;
    private const float Side = 8;
    private const int Cardboard = 1;

    private readonly Box _sides = new(Fills.DeepCard, Radius.Card) { Shadow = Elevation.Card };
    private readonly Image _header = new() { Fit = ImageFit.Stretch, Place = Place.Top(0, PictureHeight * headerHeight / HeaderHeight) };
    private readonly Tape _tape = new(-45) { Place = Place.BottomLeft(-26, 6, 84, 28) };

    protected override GameObject Layout() => new("Frame")
    {
        Components = [_sides],
        Children =
        [
            new Box(Fills.DeepCard, new Corners(0, 0, Radius.Row, Radius.Row)) { Place = Place.Inset(Side, headerHeight, Side, Side) },
            _header,
            new Card(Palette.White.WithAlpha(0)) { Place = Place.Top(0, headerHeight), Shadow = default, Shine = 0.6f },
            _tape,
        ],
    };

    protected override void FillInternal(int tier, ViewContext context)
    {
        var materials = FrameSpritesByTierCollection.SpritesByTier;
        tier = Math.Clamp(tier, 0, materials.Count - 1);
        var (sprite, fill) = materials[tier];
        _header.Sprite = sprite;
        _sides.Fill = fill;
        _tape.Active = tier == Cardboard;
    }
}
