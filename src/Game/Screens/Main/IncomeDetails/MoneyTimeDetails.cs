namespace Game.Screens.Main.IncomeDetails;

/// <summary>Explains how income, happiness and health per hour are calculated: a base value, multipliers and boosters.</summary>
public sealed partial class MoneyTimeDetails : TypedViewWithCloseButton
{
    private const float LowStat = 0.5f;

    // HoldPopups would keep popups waiting until the window closes, also while a full-screen window covers it.
    private DelayToken? _popupHold;

    /// <summary>The tabs, from the left.</summary>
    public enum Tab { Money, Happiness, Health }

    public override ViewType Type => ViewType.MoneyTimeDetailsWindowView;

    public Tab CurrentTab { get => (Tab)_tabs.Selected; set => _tabs.Selected = (int)value; }

    [Inject] private IMoneyGeneratorService Generator { get; set; } = null!;
    [Inject] private IBoosterService Boosters { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private IJobsService Jobs { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;
    [Inject] private ISkillService Skills { get; set; } = null!;
    [Inject] private ITimeSkipService TimeSkips { get; set; } = null!;
    [Inject] private IOfferService Offers { get; set; } = null!;

    /// <summary>Starts a transition that closes the window, and therefore always returns false.</summary>
    public override bool CanCloseView()
    {
        BlurTransitionSingleton.Behind(ForceCloseView);
        return false;
    }

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        if (data is Data request) _frame.Panel.Place = Place.TopCentre(request.FromTop, PopupFrame.Wide);
        _multOffer.Fill(OfferType.moneyMult, context);
        BindClick(_backgroundButton, TryCloseView);
        BindClick(_multipliersList.Header, SwapFoldouts);
        BindClick(_boostersList.Header, SwapFoldouts);

        CurrentTab = Tab.Money;
        LateUpdateBind(_tabs.Selection);
        LateUpdateBind(Generator.IncomePerInterval);
        LateUpdateBind(Boosters.OnBoosterAdded);
        LateUpdateBind(Boosters.OnBoosterRemoved);
        LateUpdateBind(TimeSkips.Skipped);
        LateUpdateBind(Offers.OfferGranted);
        LateUpdateReaction(Refresh);
    }

    protected override void OnEnabled() => _popupHold = ViewService.AddHardDelayToken(new DelayToken(nameof(MoneyTimeDetails)));

    protected override void OnDisabled() => _popupHold?.Dispose();

    private PopupHost HostFor(Tab tab) => tab switch
    {
        Tab.Health when Player.HealthStat.Fraction < LowStat => PopupHost.Ill,
        Tab.Happiness when Player.HappinessStat.Fraction < LowStat => PopupHost.Sad with { Spread = PopupHost.Counting.Spread },
        _ => PopupHost.Counting,
    };

    private void SwapFoldouts()
    {
        _multipliersList.Toggle();
        _boostersList.IsVisible = !_multipliersList.IsVisible;
    }

    private void Refresh()
    {
        var onStatTab = CurrentTab != Tab.Money;
        _frame.Host = HostFor(CurrentTab).For(Player.Gender);
        _boostersList.Active = onStatTab;
        _emptyMultiplierCell.Hide();

        switch (CurrentTab)
        {
            case Tab.Money: FillMoney(); break;
            case Tab.Happiness: FillHappiness(); break;
            default: FillHealth(); break;
        }

        // With rows in both lists, the player chooses which one is open.
        var canChoose = onStatTab && _multipliersList.Count > 0 && _boostersList.Count > 0;
        _multipliersList.InteractableFoldout = canChoose;
        _boostersList.InteractableFoldout = canChoose;
        var opensBoosters = canChoose ? _boostersList.IsVisible : _multipliersList.Count == 0;
        _boostersList.IsVisible = opensBoosters && _boostersList.Count > 0;
        _multipliersList.IsVisible = !opensBoosters;

        // The list of multipliers grows by the booster header hidden on the money tab, and shrinks to make room for the doctor's note.
        _multipliersList.ExtraHeight = !onStatTab ? ListRow.Height : _emptyMultiplierCell.Active ? -2 * ListRow.Height : 0;
        _multipliersList.SkipLerp();
        _boostersList.SkipLerp();
    }
}
