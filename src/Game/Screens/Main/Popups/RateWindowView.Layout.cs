using Game.Screens.Main.TopBars;

namespace Game.Screens.Main.Popups;

partial class RateWindowView
{
    private readonly IconLabel _freeAmount = Crystals(), _ratingAmount = Crystals();
    private ActionButton _openShopButton = null!;

    protected override GameObject Layout() => new("Rate")
    {
        Children =
        [
            new PopupFrame(Texts.UiRateTitle, PopupHost.StarryEyed.For(Player.Gender), width: 800)
            {
                Padding = new Insets(Space.L, 154, Space.L, Space.XL),
                Gap = Space.XL,
                Children =
                [
                    new Row
                    {
                        Gap = Space.M,
                        Children = [Reward(Texts.UiPopupRateusBody01, _freeAmount), Reward(Texts.UiPopupRateusBody02, _ratingAmount)],
                    },
                    _openShopButton = new ActionButton(ButtonType.CollectReward, Texts.UiRateButton)
                    {
                        Name = "RateIt", Icon = "star", Width = 460,
                    },
                ],
            },
            Nested(new TopCommonView { HasPlus = false }),
        ],
    };

    private static IconLabel Crystals() => new("crystal", "", Style.Amount.OneLine.In(Palette.Best)) { Place = Place.Bottom(Space.M, 90) };

    private static Well Reward(LocalizationConst reason, IconLabel amount) => new(Radius.Speech)
    {
        Place = Place.Grow().AtLeast(height: 206),
        Children = [new Label(reason.With(""), Style.Caption.Centred) { Place = Place.Top(Space.M, 82, Space.XL) }, amount],
    };
}
