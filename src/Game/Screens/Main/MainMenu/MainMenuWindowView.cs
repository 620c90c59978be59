using System.Collections;
using Game.Screens.Features.Goals;
using Game.Screens.Features.PremiumShop;

namespace Game.Screens.Main.MainMenu;

/// <summary>The main screen: the character at home, the work panel, and buttons to all other windows.</summary>
public sealed partial class MainMenuWindowView : TypedView
{
    private const float TimeSkipOfferDelay = 1.5f;
    private const float LookAroundSeconds = 3;

    private int _seenPurchases;

    public override ViewType Type => ViewType.MainMenuWindowView;

    public override bool CacheMe => true;

    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IQuestService Goals { get; set; } = null!;
    [Inject] private ITutorialQuestService Tasks { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private ITimeSkipService TimeSkips { get; set; } = null!;
    [Inject] private IDroneService Drones { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;

    /// <summary>The main screen cannot be closed. Asks whether to quit the game instead.</summary>
    public override bool CanCloseView()
    {
        ViewService.Show(ViewType.ExitGamePopupView);
        return false;
    }

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        _spreadOffer.Fill(OfferType.spread, context);
        _moneyMultOffer.Fill(OfferType.moneyMult, context);
        BindButtons();
        BindAlerts();
        Subscribe(Tasks.TutorialQuestEnabled, MakeRoomForNote);
        Subscribe(Player.HealthStat.ViewEnabled, isEnabled => _boosters.IsLocked = !isEnabled);

        LateUpdateBind(Products.OnIAPBought);
        foreach (var quest in Goals.Quests) LateUpdateBind(quest.State);
        LateUpdateReaction(() =>
        {
            _removeAds.Active = !Products.IsBought(Products.NoAdsOfferId);
            CheckTimedAlerts();
        });

        context.OnFinished.Add(() => StartRoutine(OfferTimeSkip(LetPurchasesBeSeen() ? LookAroundSeconds : TimeSkipOfferDelay)));
        if (Drones.DroneHandled) Drones.ResetInfo();
    }

    private void BindButtons()
    {
        BindClick(_career, () => GoTo(ViewType.CareerWindowView));
        BindClick(_shop, () => GoTo(ViewType.ShopWindowView));
        BindClick(_goals, () => ViewService.Show<QuestWindowView.Data>());
        BindClick(_premium, () => ViewService.Show(new PremiumShopWindowView.Data(PremiumShopWindowViewTab.Unselected)));
        BindClick(_removeAds, () => ViewService.Show(ViewType.NoAdsOfferWindowView));
        BindClick(_boosters, () =>
        {
            if (Player.HealthStat.ViewEnabled.Value) GoTo(ViewType.BoosterShopWindowView);
            else _boosterTooltip.Show();
        });
    }

    private void BindAlerts()
    {
        Subscribe(Player.Respect, _ => _careerAlert.Check(AlertType.CareerAlert));
        Subscribe(Money.Money.Current, _ =>
        {
            _careerAlert.Check(AlertType.CareerAlert);
            _shopAlert.Check(AlertType.RespectShopAlert);
        });
        Subscribe(Money.PremiumMoney.Current, _ => CheckPremiumAlert());
        Subscribe(LifeCycle.SecondTick, _ => CheckTimedAlerts());
    }

    private void CheckTimedAlerts()
    {
        _goalsAlert.Check(AlertType.MainMenuQuestAlert);
        CheckPremiumAlert();
    }

    // One badge for both: separate checks would hide it whenever only one of them has something to show.
    private void CheckPremiumAlert() => _premiumAlert.CheckAny(AlertType.PremShopAlert, AlertType.OfferTabAlert);

    private void MakeRoomForNote(bool isShown) => _sheet.Place = Place.Bottom(0, isShown ? SheetWithNote : SheetHeight);

    private void GoTo(ViewType screen) => ViewService.Show(screen, new ViewData { IsFullScreenView = true }, clearStack: true);

    /// <summary>
    /// After a purchase, a new level or an offer must not cover the new clothes, ride or house at once. Returns whether there was one.
    /// </summary>
    private bool LetPurchasesBeSeen()
    {
        if (_seenPurchases == Shop.Version.CurrentValue) return false;
        _seenPurchases = Shop.Version.CurrentValue;
        ViewService.PausePopups(LookAroundSeconds);
        return true;
    }

    // A popup that is queued earlier than it may open would follow the player into the next window.
    private IEnumerator OfferTimeSkip(float delay)
    {
        yield return Wait.NextFrame;
        yield return Wait.Seconds(delay);
        TimeSkips.TryAutoShowTimeSkipOffer();
    }
}
