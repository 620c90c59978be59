namespace Game.Screens.Features.Goals;

/// <summary>The frame of a goal or an investment, in the material of its tier: paper, cardboard, enamel, gold or velvet.</summary>
public sealed class TieredFrameWithHeader(float headerHeight = TieredFrameWithHeader.HeaderHeight) : InnerViewGeneric<int>
{
    public const float HeaderHeight = 92;

    // The velvet's ermine hangs over the header's lower edge.
    private const float PictureHeight = 116;
    private const float Side = 8;
    private const int Cardboard = 1;

    private static readonly Gradient Ground = Fills.Of(0x5A2173, 0x3D1453);

    private static readonly Gradient[] Materials =
    [
        Fills.Of(0xF3C07C, 0xC98A50), Fills.Of(0xD09460, 0x9F6444), Fills.Of(0x4F8FEF, 0x2A55B8),
        Fills.Of(0xFFC62C, 0xE08A14), Fills.Of(0xCC2A62, 0x86144E),
    ];

    private readonly Box _sides = new(Ground, Radius.Card) { Shadow = Elevation.Card };
    private readonly Image _titleImg = new() { Fit = ImageFit.Stretch, Place = Place.Top(0, PictureHeight * headerHeight / HeaderHeight) };
    private readonly Tape _tape = new(-45) { Place = Place.BottomLeft(-26, 6, 84, 28) };

    protected override GameObject Layout() => new("Frame")
    {
        Components = [_sides],
        Children =
        [
            new Box(Ground, new Corners(0, 0, Radius.Row, Radius.Row)) { Place = Place.Inset(Side, headerHeight, Side, Side) },
            _titleImg,
            new Card(Palette.White.WithAlpha(0)) { Place = Place.Top(0, headerHeight), Shadow = default, Shine = 0.6f },
            _tape,
        ],
    };

    protected override void FillInternal(int tier, ViewContext context)
    {
        tier = Math.Clamp(tier, 0, Materials.Length - 1);
        (_titleImg.Sprite, _sides.Fill) = (Sprite.Get($"frames/goal_{tier}"), Materials[tier]);
        _tape.Active = tier == Cardboard;
    }
}
