/*
 * Builds the two sides of the cell under one parent, which Update squeezes horizontally to imitate
 * a turning card. The buy button and the flash hang on that parent and not on a side, so they stay
 * when SetActiveVisibleSide swaps the sides. Layout assigns _sides, _frontSide and _infoBackSide,
 * so it has to run before Show and Update use them.
 */
namespace Game.Screens.Features.PremiumOffer.Cells;

partial class SmallOfferIAPCellView
{
    private static readonly Place InFrame = Place.Inset((Insets)9);
    /// <summary>
    /// The info and close buttons share this place, so clicks on the same spot turn the cell there
    /// and back.
    /// </summary>
    private static readonly Place InCorner = Place.TopRight(22, 22, 60, 60);

    private readonly OfferGround _ground = new(Radius.Row, new Vector2(0.5f, 0.66f)) { Place = InFrame };
    private readonly Label _name = new(Style.Value.OneLine) { Place = Place.Top(194, 52, sides: Space.L) };
    private readonly Label _backName = new(Style.Small.OneLine.Left) { Place = Place.TopLeft(34, 20, 356, 48) };
    private readonly Label _remark = new(Style.Note.OneLine) { Place = Place.Top(214, 36, sides: 34) };
    private readonly DescriptionView _descriptionView = new(Style.Second.In(Palette.White) with { LineHeight = 1.15f })
    {
        Place = Place.Top(73, 142, sides: 32),
    };
    private readonly SquareButton _infoButton = new("info", 60) { Name = "Info", Place = InCorner };
    private readonly SquareButton _closeInfoButton = new("close", 60) { Name = "CloseInfo", Place = InCorner };
    /// <summary>
    /// Update sets its opacity to (1 - width) * 0.95, so at half width it is 0.475.
    /// </summary>
    private readonly Box _flash = new(Palette.White, Radius.Card) { Active = false };
    private GameObject _sides = null!, _frontSide = null!, _infoBackSide = null!;

    protected override GameObject Layout()
    {
        BuyButton.Place = Place.Bottom(28, ButtonSize.S.Height, sides: 28);
        CryptalsFrame.Place = Place.TopLeft(26, 24, height: 54);
        OfferArt.Place = Place.TopCentre(28, 200, 178);
        Particles.Place = Place.TopCentre(4, 250, 250);
        _frontSide = new GameObject("Front") { Children = [_ground, OfferArt, Particles, _name, CryptalsFrame, _infoButton] };
        _infoBackSide = new GameObject("Back")
        {
            Children = [new Box(Fills.BackOfOffer, Radius.Row) { Place = InFrame }, _backName, _descriptionView, _remark, _closeInfoButton],
        };
        _sides = new GameObject("Sides") { Components = [Frame], Children = [_frontSide, _infoBackSide, BuyButton, _flash] };
        // Only the inner object is scaled during a turn, so the rect of the cell itself, from
        // which ScreenPositionY is read, keeps its width.
        return new("SmallOffer") { Place = Place.Sized(height: 368), Children = [_sides] };
    }
}
