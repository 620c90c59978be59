/*
 * Builds one row of the shop's ladder: a piece of rail, a round rung with the tier, and a card to
 * one side. Layout creates the parts once, Arrange places them by the tier and type of the item,
 * and ApplyLook sets colours and visibility by its state. The card and the rung have no place
 * until Arrange has run.
 */
namespace Game.Screens.Main.Shop;

partial class ShopCellView
{
    /// <summary>
    /// A row is lower than its card. Neighbouring tiers lie on opposite sides, so cards on the same
    /// side are two rows apart: 2 * 142 = 284, which leaves 14 between cards of 270 if the rows
    /// have no gap.
    /// </summary>
    public const float RungHeight = 142;
    public const float CardHeight = 270;

    private const float CardWidth = 460;
    private const float TileInset = 18;
    private const float TileWidth = 200;
    private const float TileHeight = CardHeight - 2 * TileInset;
    /// <summary>
    /// The tile ends at 18 + 200 = 218, so the text starts 14 after it. It ends at 232 + 214 = 446,
    /// again 14 before the card's edge.
    /// </summary>
    private const float TextLeft = 232;
    private const float TextWidth = 214;

    private readonly TutorialTarget _productTarget = new(), _buttonTarget = new();
    /// <summary>
    /// Moved by half a row, so that it runs from the centre of this rung to the centre of the next
    /// one below.
    /// </summary>
    private readonly ShopCellProgressBar _progressBar = new() { Place = Place.Centre(44, RungHeight, y: -RungHeight / 2) };
    private readonly Image _itemGraphic = new() { Name = "Item" };
    private readonly Image _stand = new("frames/shop_stand") { Place = Place.Left(TileInset, TileWidth, TileHeight) };
    private readonly Image _silhouette = new() { Place = Place.Inset((Insets)Space.XS), Material = Looks.Silhouette, Color = Palette.Ink };
    private readonly Icon _lock = new("lock", 56) { Place = Place.BottomRight(8, 8, 56, 56) };
    private readonly Viewfinder _viewfinder = new() { Place = Place.Left(TileInset, TileWidth, TileHeight) };
    private readonly Label _name = new(Style.ItemName) { Name = "Name" };
    private readonly IconLabel _respect = new("respect", default, Style.Strong.OneLine) { Name = "Respect" };
    private readonly IconLabel _owned = new("success", Texts.UiShopOwned, Style.Strong.OneLine.In(Palette.Good));
    private readonly Label _level = new(Style.Small.OneLine) { Name = "Tier" };
    private readonly ShopCellUnlockConditionsList _unlockConditions = new();
    private Box _lockedTile = null!;
    private Card _card = null!;
    private Box _rung = null!;
    private GameObject _unlockedContents = null!;
    private ButtonWithToolTip _purchaseButton = null!;

    protected override GameObject Layout()
    {
        // The silhouette and the lock are children of the tile, so hiding the tile hides them too.
        _lockedTile = new Box(Fills.LockedPicture, Radius.Picture) { Children = [_silhouette, _lock] };
        _owned.Place = Place.BottomLeft(0, 22, TextWidth, 46);
        _unlockedContents = new GameObject("Details")
        {
            Place = Place.Inset(left: TextLeft, right: CardWidth - TextLeft - TextWidth),
            Children =
            [
                new Column { Place = Place.Top(20), Gap = 4, Children = [_name, _respect, _unlockConditions] },
                _owned,
                _purchaseButton = new ButtonWithToolTip(ButtonSize.S)
                {
                    Name = "Buy", Place = Place.Bottom(20, ButtonSize.S.Height), Components = [_buttonTarget],
                },
            ],
        };
        _card = new Card
        {
            Name = "Card",
            Shadow = default,
            Components = [_productTarget],
            Children = [_lockedTile, _stand, _itemGraphic, _unlockedContents, _viewfinder],
        };
        _rung = new Box(Fills.LockedRung, Corners.Round) { Rim = Elevation.Rim, Shadow = new(Palette.Ink, 3, 1), Children = [_level] };
        return new("Rung") { Place = Place.Sized(height: RungHeight), Children = [_progressBar, _card, _rung] };
    }

    // Even tiers are on the left, odd ones on the right. Pictures of clothes are taller than the tile, with space for hair and hats.
    private void Arrange(RespectBoosterPrototype item)
    {
        // For tier 3 the side is 1: the card is centred at 268 and spans 38 to 498, while the rung
        // is centred at 9 and spans -19 to 37, so they just do not touch.
        var side = item.RBTier % 2 == 0 ? -1 : 1;
        _card.Place = Place.Centre(CardWidth, CardHeight, x: side * 268);
        _rung.Place = Place.Centre(56, 56, x: side * 9);
        // Clothes reach 18 + 264 = 282, which is 12 above the card's top edge. Other pictures end
        // at 28 + 216 = 244, inside the tile's height, but are 3 wider than the tile on each side.
        _itemGraphic.Place = item.RBType == RespectBoosterType.attire
            ? Place.BottomLeft(TileInset, TileInset, TileWidth, 264)
            : Place.BottomLeft(TileInset - 3, TileInset + 10, TileWidth + 6, 216);
    }

    private void ApplyLook(ShopItemState state)
    {
        // The other two states, Unavailable and WillBeUnlocked, share the locked fills and muted
        // text. They differ in the width of the tile and in whether the details are shown.
        var isReached = state is ShopItemState.Available or ShopItemState.Purchased;
        var textColor = isReached ? Palette.White : Palette.Mist;
        var (cardFill, rungFill) = state switch
        {
            ShopItemState.Purchased => (Fills.CalmCard, Fills.Running),
            ShopItemState.Available => (Fills.LitCard, Fills.Income),
            _ => (Fills.LockedCard, Fills.LockedRung),
        };
        _card.Fill = cardFill;
        _rung.Fill = rungFill;
        _card.IsGolden = state == ShopItemState.Available;
        // Reads IsGolden, so it must come after the line that sets it. The rung of an item that
        // can be bought now is enlarged.
        _rung.GameObject.Scale = new Vector2(_card.IsGolden ? 1.14f : 1);
        _name.Color = textColor;
        _respect.Label.Color = textColor;
        _level.Color = isReached ? Palette.White : Palette.Lilac;

        // An unavailable item shows no details, so its tile takes the whole width inside the
        // insets, 460 - 36 = 424. Otherwise it leaves room for the text.
        _lockedTile.Place = Place.Left(TileInset, state == ShopItemState.Unavailable ? CardWidth - 2 * TileInset : TileWidth, TileHeight);
        _lockedTile.Active = !isReached;
        // The picture and its stand take the place of the locked tile, so exactly one of the two
        // is shown.
        _itemGraphic.Active = isReached;
        _stand.Active = isReached;
        _unlockedContents.Active = state != ShopItemState.Unavailable;
        _owned.Active = state == ShopItemState.Purchased;
        // Follows _owned, which must be set first. The button is therefore also on for
        // WillBeUnlocked, where the conditions are listed. For Unavailable it is hidden with the
        // details that contain it.
        _purchaseButton.Active = !_owned.Active;
    }
}
