namespace Game.Screens.Main.Popups;

partial class NotEnoughCurrencyWindowView
{
    private readonly NotEnoughCurrencyWindowViewMoney _viewMoney = new();
    private readonly Label _viewPremium = new(Texts.UiNocrystalsBody, Style.Message) { Place = Place.Centre(500), Active = false };
    private readonly KeyButton _questButton = LinkButton("Goals", "goal");
    private readonly KeyButton _shopButton = LinkButton("Crystals", "shop");
    private readonly KeyButton _offerButton = LinkButton("Offers", "premium");
    private PopupFrame _frame = null!;
    private Row _links = null!;
    private ActionButton _okButton = null!;

    protected override GameObject Layout() => _frame = new PopupFrame(Texts.UiNomoneyTitle, PopupHost.Crying)
    {
        HasClose = false,
        Padding = new Insets(Space.L, 156, Space.L, Space.XL),
        Gap = 30,
        Children =
        [
            _viewMoney,
            _viewPremium,
            _links = new Row { Gap = Space.L, Along = Align.Centre, Children = [_questButton, _shopButton, _offerButton] },
            _okButton = new ActionButton(ButtonType.Action, Texts.UiNomoneyClose) { Name = "Ok", Width = 320 },
        ],
    };

    private static KeyButton LinkButton(string name, string icon) => new(ButtonType.Navigation, corner: 28, lip: 8)
    {
        Name = name,
        Place = Place.Centre(124, 100),
        HasShadow = false,
        Children = [new Icon(icon, 72)],
    };
}
