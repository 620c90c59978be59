namespace Game.Screens.Main.Popups;

/// <summary>Asks for a rating. Opening it gives a few crystals, and agreeing to rate gives more later.</summary>
public sealed partial class RateWindowView : TypedViewWithCloseButton
{
    public override ViewType Type => ViewType.RateWindowView;

    [Inject] private ResourceService Resources { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private OxaCurrencyAnimationService Flights { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    public override void TryCloseView()
    {
        Analytics.LogRatePopup(rated: false);
        base.TryCloseView();
    }

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        BindClick(_openShopButton, OpenShop);
        HoldPopups();

        _freeAmount.Text = $"{LifeCycle.GiveBonusForRateWindow()}";
        _ratingAmount.Text = $"{Resources.Get(Const.Settings.CryptalsForRatingApp)}";
        Flights.RequestCurrencyAnimation(OxaStatType.Cryptals, _openShopButton);
    }

    private void OpenShop()
    {
        if (!IsOnTop) return;
        Analytics.LogRatePopup(rated: true);
        new WebLink(Resources.Get(Const.Links.StorePage)).Open();
        LifeCycle.GiveBonusForRating();
        ForceCloseView();
    }
}
