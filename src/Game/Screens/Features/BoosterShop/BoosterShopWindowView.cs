/*
 * Fills the shop in two ways. Choosing a tab pushes its booster type to the top bar and replaces
 * the rows, while late-update reactions refresh the alerts and mood pictures of both tabs at once.
 * A request for happiness opens that tab; a request for health, or data of another kind, opens
 * health.
 */
using Game.Screens.Main.Gauges;
using Game.Screens.Main.MainMenu;

namespace Game.Screens.Features.BoosterShop;

/// <summary>The shop of timed boosters, with a tab for health and one for happiness.</summary>
public sealed partial class BoosterShopWindowView : SecondaryScreen
{
    public override ViewType Type => ViewType.BoosterShopWindowView;

    [Inject] private StatBoosterShop Shop { get; set; } = null!;
    [Inject] private IBoosterService Boosters { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        Subscribe(Player.HappinessStat.ViewEnabled, isEnabled => _happinessTab.Active = isEnabled);
        Subscribe(Player.HappinessToggleEnabled, isEnabled => _happinessTab.Active = isEnabled);
        (data is Data { BoosterType: BoosterType.Happiness } ? _happinessTab : _healthTab).Change(true);
        // The new selection itself is ignored: the happiness tab is asked whether it is on, and
        // anything else counts as health.
        Subscribe(_tabs.Selection, _ => SetCurrentTab(_happinessTab.IsOn ? BoosterType.Happiness : BoosterType.Health));
        LateUpdateBind(Boosters.OnBoosterAdded);
        LateUpdateBind(Boosters.OnBoosterRemoved);
        LateUpdateReaction(AlertUpdate);
        LateUpdateBind(Player.HealthStat.ReactiveProperty);
        LateUpdateBind(Player.HappinessStat.ReactiveProperty);
        LateUpdateReaction(ShowMoods);
    }

    private void SetCurrentTab(BoosterType tab)
    {
        _topBar.Stat = tab;
        _cells.Show(Shop.OnSale(tab), ViewContextCurrent);
        // The list is shared, so without this the scroll position of the previous tab would carry
        // over to the new rows.
        _list.JumpTo(0);
    }

    private void ShowMoods()
    {
        _healthTab.Picture = StatMoods.Of(CohortType.health).At(Player.HealthStat.Fraction);
        _happinessTab.Picture = StatMoods.Of(CohortType.happiness).At(Player.HappinessStat.Fraction);
    }

    private void AlertUpdate()
    {
        _healthAlert.Check(AlertType.BoosterShopAlert, BoosterType.Health);
        _happinessAlert.Check(AlertType.BoosterShopAlert, BoosterType.Happiness);
    }
}
