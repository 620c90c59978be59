/*
 * Both tabs share one scrolling list whose cells are replaced on a switch, while each tab carries
 * its own alert. Layout assigns the tab fields, so it has to run before the window is filled.
 */
namespace Game.Screens.Features.BoosterShop;

partial class BoosterShopWindowView
{
    private readonly AlertView _healthAlert = new(), _happinessAlert = new();
    private readonly ScrollList _list = new() { Items = { Padding = Space.XS } };
    private readonly CellList<BoosterShopViewCell> _cells = new(() => new());
    private readonly BoosterShopTopView _topBar = new();
    private Tabs _tabs = null!;
    private Tab _healthTab = null!, _happinessTab = null!;

    protected override GameObject Layout()
    {
        _cells.Content = _list.Items.GameObject.Add(_cells).Add(Appearing(new RowsAppearAnimation()));
        // The alert is a child of the tab button, so it shows on a tab that is not selected.
        _healthTab = new Tab(Texts.UiBoostersHealth, "health_max", "health_50") { Name = "HealthTab", Children = [_healthAlert] };
        _happinessTab = new Tab(Texts.UiBoostersHappiness, "happiness_max", "happiness_50")
        {
            Name = "HappinessTab",
            Children = [_happinessAlert],
        };
        _tabs = new Tabs(_healthTab, _happinessTab) { Children = [_list] };
        return new WindowFrame(Texts.UiBoostersTitle) { TopBar = Nested(_topBar), Children = [_tabs] };
    }
}
