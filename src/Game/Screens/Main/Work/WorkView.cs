using Game.Screens.Main.IncomeDetails;

namespace Game.Screens.Main.Work;

/// <summary>The work panel: the job, its wage, and a bar with a mascot until the next wage. A tap opens the income details.</summary>
public sealed partial class WorkView : OxaInnerView
{
    private const string FromInputTrigger = "PlayOnceUserInput";
    private const string IdleIncreaseTrigger = "PlayOnce";
    private const float SecondsToTopOfPulse = 0.25f;

    private readonly Gate.Double _previousProfit = new(), _previousMoney = new();

    /// <summary>Distance between the top of the screen and the income details that the panel opens.</summary>
    public int OffsetFromTop { get; init; } = 310;

    [Inject] private IJobsService Jobs { get; set; } = null!;
    [Inject] private IMoneyGeneratorService Generator { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private ILocalizationService Localization { get; set; } = null!;
    [Inject] private OxaCurrencyAnimationService Flights { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;
    [Inject] private ITutorialService Tutorials { get; set; } = null!;

    public void OnProfitChange()
    {
        if (!_previousProfit.TryChange(Generator.IncomePerMinute.CurrentValue, out var hadProfit)) return;
        if (!hadProfit || !GameObject.IsActiveInHierarchy)
        {
            UpdateText();
            return;
        }

        _pulse.SetTrigger(Flights.UserInputThisFrames ? FromInputTrigger : IdleIncreaseTrigger);
        Tween.After(this, SecondsToTopOfPulse, UpdateText);
    }

    public void UpdateText()
    {
        _wage.Text = $"+{Generator.IncomePerInterval.CurrentValue.ToShortOxaString()}";
        _perHour.Text = $"{Generator.IncomePerHour.CurrentValue.ToShortOxaString()}/{Const.Units.Time.HOURS}";
    }

    protected override void FillInternal(ViewContext context)
    {
        Subscribe(Jobs.CurrentJob, ShowJob);
        BindClick(_button, OpenDetails);
        Subscribe(Localization.CurrentLanguage, _ => UpdateText());
        Subscribe(Generator.IncomePerMinute, _ => OnProfitChange());
        Subscribe(Money.Money.Current, amount =>
        {
            if (_previousMoney.TryChange(amount)) _wobble.WobbleOnClick();
        });
        Subscribe(Generator.GeneratorProgress, share => _cycle.Progress01 = (float)share);
    }

    private void ShowJob(JobPrototype? job)
    {
        _content.Alpha = job is null ? 0 : 1;
        _vacancy.Active = job is null;
        if (job is null) return;
        _name.Words = new LocalizationConst(job.Name);
        _role.Words = new LocalizationConst($"{job.Key}.role");
        _mascot.Key = job.Key;
    }

    private void OpenDetails()
    {
        if (ViewService.AnyHardDelayTokensActive && !Tutorials.TutorialIsOverlaying) return;
        if (Jobs.CurrentJob.CurrentValue is null || !Player.MoneyTimeDetailsEnabled) return;
        ViewService.Show(new MoneyTimeDetails.Data { FromTop = OffsetFromTop });
    }
}
