using Game.Screens.Main.TopBars.Counters;

namespace Game.Screens.Features.BoosterShop;

partial class BoosterShopWindowView
{
    private readonly AlertView _healthAlert = new(), _happinessAlert = new();
    private readonly ScrollList _list = new() { Items = { Padding = Space.XS } };
    private readonly CellList<BoosterShopViewCell> _cells = new(() => new());
    private Tabs _tabs = null!;
    private Tab _healthTab = null!, _happinessTab = null!;

    protected override GameObject Layout()
    {
        _cells.Content = _list.Items.GameObject.Add(_cells).Add(Appearing(new RowsAppearAnimation()));
        _healthTab = new Tab(Texts.UiBoostersHealth, "health_max", "health_50") { Name = "HealthTab", Children = [_healthAlert] };
        _happinessTab = new Tab(Texts.UiBoostersHappiness, "happiness_max", "happiness_50")
        {
            Name = "HappinessTab",
            Children = [_happinessAlert],
        };
        return new("BoosterShop")
        {
            Children =
            [
                new WindowFrame(Texts.UiBoostersTitle)
                {
                    Children = [_tabs = new Tabs(_healthTab, _happinessTab) { Children = [_list] }],
                },
                FlightsTo(_healthTab, OxaStatType.Health, x: 200),
                FlightsTo(_happinessTab, OxaStatType.Happiness, x: 670),
            ],
        };
    }

    /// <summary>Icons that fly to the face on a tab when a booster raises its stat at once.</summary>
    private CurrencyFlyingAnimationForOxa FlightsTo(Tab tab, OxaStatType stat, float x) =>
        Nested(new CurrencyFlyingAnimationForOxa(stat, tab.OpenIcon) { Place = Place.At(x, 200, 0, 0) });
}
