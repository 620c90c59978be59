namespace Game.Screens.Main.IncomeDetails;

/// <summary>Explains where the figures per hour come from: a base, its multipliers and, for the stats, the boosters.</summary>
public sealed partial class MoneyTimeDetails : TypedViewWithCloseButton
{
    // Not HoldPopups: popups wait only while it can be seen, not while a full screen covers it.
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

    /// <summary>Never at once: it closes behind the blur.</summary>
    public override bool CanCloseView()
    {
        BlurTransitionSingleton.Behind(ForceCloseView);
        return false;
    }

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        if (data is Data request) _frame.Panel.Place = Place.TopCentre(request.FromTop, PopupFrame.Wide);
        _multOffer.Fill(OfferType.moneyMult, context);
        BindClick(_veilButton, TryCloseView);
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

    private void SwapFoldouts()
    {
        _multipliersList.Toggle();
        _boostersList.IsVisible = !_multipliersList.IsVisible;
    }

    private void Refresh()
    {
        var onStatTab = CurrentTab != Tab.Money;
        _frame.Host = CurrentTab == Tab.Health ? PopupHost.Ill : PopupHost.Counting;
        _boostersList.Active = _boostersList.InteractableFoldout = _multipliersList.InteractableFoldout = onStatTab;
        if (!onStatTab) (_multipliersList.IsVisible, _boostersList.IsVisible) = (true, false);
        _emptyMultiplierCell.Hide();

        switch (CurrentTab)
        {
            case Tab.Money: FillMoney(); break;
            case Tab.Happiness: FillHappiness(); break;
            default: FillHealth(); break;
        }

        // The multipliers take the room that the boosters' header, or the note in place of boosters, leaves.
        _multipliersList.ExtraHeight = !onStatTab ? ListRow.Height : _emptyMultiplierCell.Active ? -2 * ListRow.Height : 0;
        _multipliersList.SkipLerp();
        _boostersList.SkipLerp();
    }
}
