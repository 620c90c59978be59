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

    protected string CountText => $"{$"{Counter.Charges}".Colored(Const.Color.YELLOW)}/{Counter.Prototype.MaxCharges}";

    protected string TimeText => Charges.TimeLeft(Charge).ToOxaString(showZeroNum: true).Replace(' ', '\u00a0').Colored(Const.Color.YELLOW);

    /// <summary>The description while the counter is below its maximum.</summary>
    protected abstract string NotFullDescription { get; }

    /// <summary>Controls below the description.</summary>
    protected virtual IEnumerable<GameObject> Controls => [];

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    protected override GameObject Layout() =>
        _frame = new PopupFrame(host: PopupHost.Television, width: Width) { Gap = Space.XL, Children = [_description, .. Controls] };

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        Subscribe(LifeCycle.SecondTick, Report, andInvoke: true);
    }

    protected virtual void Report()
    {
        var isFull = Counter.IsAtMaxCharges;
        var isEmpty = Counter.Charges == 0;
        _frame.TitleWords = (isFull ? Texts.AdcounterFullName : isEmpty ? Texts.AdcounterEmptyName : Texts.AdcounterNotfullName).Text;
        _frame.Host = isEmpty ? PopupHost.TelevisionTired : PopupHost.Television;
        _description.Text = isFull ? Texts.AdcounterFullDesc.F(CountText) : NotFullDescription;
    }
}
