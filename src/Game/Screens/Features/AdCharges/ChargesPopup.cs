namespace Game.Screens.Features.AdCharges;

/// <summary>Base of the popups about the video counter. Its text is updated every second.</summary>
public abstract class ChargesPopup : TypedViewWithCloseButton
{
    protected const string Charge = Const.Settings.Ads.Charge;

    private const float Width = 760;

    private readonly Label _description = new(Style.Message) { Name = "Description" };
    private PopupFrame _frame = null!;

    [Inject] protected IChargeManager Charges { get; private set; } = null!;

    protected IChargeState Counter => Charges.GetStateBy(Charge)!;

    /// <summary>Controls below the description.</summary>
    protected virtual IEnumerable<GameObject> Controls => [];

    /// <summary>Counters above the popup, if any.</summary>
    protected virtual GameObject? TopBar => null;

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IAdService Ads { get; set; } = null!;

    private string CountText => $"{$"{Counter.Charges}".Colored(Const.Color.YELLOW)}/{Counter.Prototype.MaxCharges}";

    private string TimeText => Charges.TimeLeft(Charge).ToOxaString(showZeroNum: true).Replace(' ', '\u00a0').Colored(Const.Color.YELLOW);

    /// <summary>For a player who has bought "no ads", the counter counts rewards, because they come without videos.</summary>
    protected LocalizationConst ForOwners(LocalizationConst rewards, LocalizationConst videos) => Ads.NoAdsBought ? rewards : videos;

    protected override GameObject Layout() => _frame = new PopupFrame(host: PopupHost.Television, width: Width)
    {
        TopBar = TopBar,
        Gap = Space.XL,
        Children = [_description, .. Controls],
    };

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        Subscribe(LifeCycle.SecondTick, Report, andInvoke: true);
    }

    protected virtual void Report()
    {
        _frame.Host = Counter.Charges == 0 ? PopupHost.TelevisionTired : PopupHost.Television;
        if (Counter.IsAtMaxCharges)
        {
            _frame.TitleWords = Texts.AdcounterFullName.Text;
            _description.Text = ForOwners(Texts.AdcounterOwnerFullDesc, Texts.AdcounterFullDesc).F(CountText);
        }
        else if (Counter.Charges == 0)
        {
            _frame.TitleWords = ForOwners(Texts.AdcounterOwnerEmptyName, Texts.AdcounterEmptyName).Text;
            _description.Text = ForOwners(Texts.AdcounterOwnerEmptyDesc, Texts.AdcounterEmptyDesc).F(TimeText);
        }
        else
        {
            _frame.TitleWords = ForOwners(Texts.AdcounterOwnerNotfullName, Texts.AdcounterNotfullName).Text;
            _description.Text = ForOwners(Texts.AdcounterOwnerNotfullDesc, Texts.AdcounterNotfullDesc).F(CountText, TimeText);
        }
    }
}
