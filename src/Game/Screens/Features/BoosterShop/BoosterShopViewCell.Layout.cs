namespace Game.Screens.Features.BoosterShop;

partial class BoosterShopViewCell
{
    private const float SmallHeight = 222;
    private const float BigHeight = 300;
    private const float Margin = 22;
    private const float TextLeft = 218;

    private readonly Card _card = new() { Shadow = Elevation.Button };
    private readonly Box _tile = new(Fills.Picture, Radius.Speech);
    private readonly Rays _rays = new(10, 0.9f) { Place = Place.Square(340) };
    private readonly Icon _picture = new(null, 178);
    private readonly Label _title = new(Style.CardTitle.Left.OneLine) { Place = Place.TopLeft(TextLeft, 18, 734, 62) };
    private readonly Label _effects = new(Style.RowText.OneLine);
    private readonly Bar _time = new(height: 40) { Place = Place.TopLeft(TextLeft, 156, 330, 40) };
    private readonly RequirementCellView _requirement = new() { Place = Place.Top(220, 62, Margin) };
    private readonly TutorialTarget _target = new();
    private ActionButton _buy = null!, _strengthen = null!, _lengthen = null!;
    private ButtonWithAdIcon _adModifier = null!, _adTime = null!;

    protected override GameObject Layout()
    {
        (_strengthen, _adModifier) = VideoButton("Strengthen", right: Margin + 198);
        (_lengthen, _adTime) = VideoButton("Lengthen", right: Margin);
        return new("Booster")
        {
            Components = [_card],
            Children =
            [
                new GameObject("Tile")
                {
                    Place = Place.TopLeft(Margin, Margin, 178, 178),
                    Components = [_tile, new Mask(Radius.Speech)],
                    Children = [_rays, _picture],
                },
                _title,
                _effects,
                _time,
                new Icon("time", 58) { Place = Place.TopLeft(TextLeft - 10, 146, 58, 58) },
                _buy = new ActionButton(ButtonType.Purchase)
                {
                    Name = "Buy", Place = Place.TopRight(Margin, 88, 286, 112), Components = [_target],
                },
                _strengthen,
                _lengthen,
                _requirement,
            ],
        };
    }

    private static (ActionButton, ButtonWithAdIcon) VideoButton(string name, float right)
    {
        var tick = new Icon("success", 56) { Place = Place.TopRight(-18, -18, 56, 56) };
        var button = new ActionButton(ButtonType.CollectReward, size: ButtonSize.M with { Text = Style.Small.Size })
        {
            Name = name,
            Place = Place.TopRight(right, 88, 186, 112),
            Children = [tick],
        };
        var state = new ButtonWithAdIcon(button.IconImage, tick);
        button.GameObject.Add(state);
        return (button, state);
    }

    private void ShowLook(BoosterType stat, BoosterViewState state)
    {
        var isLocked = state == BoosterViewState.Lock;
        var (fill, mood) = state switch
        {
            BoosterViewState.Lock => (Fills.LockedCard, "locked"),
            BoosterViewState.Open => (Fills.CalmCard, "open"),
            _ => (Fills.LitCard, "bought"),
        };
        _card.Fill = fill;
        _time.Fill = stat == BoosterType.Happiness ? Fills.Income : Fills.Health;
        var face = stat == BoosterType.Happiness ? "happiness" : "health";
        _picture.Key = $"boosters/{face}_{mood}";
        _tile.Fill = isLocked ? Fills.LockedPicture : Fills.Picture;
        _rays.Active = state == BoosterViewState.Bought;
        _effects.Place = Place.TopLeft(TextLeft, 88, state == BoosterViewState.Bought ? 334 : 424, 52);
        _title.Color = isLocked ? Palette.Mist : Palette.White;
        Place = Place.Sized(height: isLocked ? BigHeight : SmallHeight);
    }
}
