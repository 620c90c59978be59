using Game.Screens.Features.Goals;

namespace Game.Screens.Features.Investments;

/// <summary>The frame behind an investment's graph and stakes, with its name and remaining time.</summary>
public sealed class InvestGoalInvestmentInfo : InnerViewGeneric<InvestGoalInvestmentInfo.Data>
{
    public const float HeaderHeight = 80;

    private const double TimerSeconds = 0.1;

    private readonly Gate.PlexoTimeScaled _timeGate = new();
    private readonly TieredFrameWithHeader _frameAndHeader = new(HeaderHeight);
    private readonly Label _investmentName = new(Style.CardTitle.OneLine) { Name = "Title" };
    private readonly Icon _venture = new(null, 92) { Name = "Venture", Place = Place.TopLeft(Space.L, -2, 92, 92) };
    private readonly Label _invest = new(Texts.UiInvestQuestion, Style.Value.OneLine) { Place = Place.Bottom(312, 64, sides: Space.XL) };
    private readonly ProgressBarForSlicedSprite _progressBar = new(Fills.Running, Bar.Thick)
    {
        Place = Place.BottomRight(Space.L, 388, 862, Bar.Thick),
        Finished = Fills.Income,
        NoTweening = true,
    };
    private readonly Icon _clock = new("time", 66) { Place = Place.BottomLeft(22, 384, 66, 66) };
    private InvestState? _investState;

    protected override GameObject Layout() => new("Investment")
    {
        Children = [_frameAndHeader, _venture, _investmentName, _clock, _progressBar, _invest],
    };

    protected override void FillInternal(Data data, ViewContext context)
    {
        _investState = data.SelectedInvest;
        _frameAndHeader.Fill(0, context);
        _investmentName.Words = _investState is null ? Texts.UiInvestNone : new LocalizationConst(_investState.Prototype.Name);
        _venture.Key = _investState?.Prototype.Key;
        _investmentName.Place = Place.Top(2, 72, sides: _investState is null ? Space.XL : 124);
        _invest.Active = _investState is not null && (_investState.State != QuestState.Closed || data.CanAfford);
        UpdateProgressBar();
    }

    protected override void Update()
    {
        if (_investState is { State: QuestState.InProgress } && _timeGate.TryUpdateIfTimePassed(TimerSeconds)) UpdateProgressBar();
    }

    private void UpdateProgressBar()
    {
        _progressBar.Progress01 = _investState?.GetFractionPassed() ?? 0;
        _progressBar.ProgressText.Text = _investState switch
        {
            null => "",
            { State: QuestState.Completed } => Texts.UiGoalProgressDone.Text,
            _ => _investState.TimeLeft.ToOxaString(showZeroNum: true),
        };
    }

    /// <param name="CanAfford">Whether at least the lowest stake can be paid.</param>
    public sealed record Data(InvestState? SelectedInvest, bool CanAfford);
}
