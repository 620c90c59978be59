namespace Game.Screens.Main.WelcomeBack;

// Animates the time away in two seconds: the clock runs, the money grows up to the cap, and the stats fall.
partial class WelcomeBackWindowView
{
    private const float TimeAnimationSpeed = 0.5f;
    private const float SoundGap = 0.1f;
    private const float SlowestTicking = 0.2f;

    private float _animationProgress;
    private float _moneySoundPortion;
    private double _displayedCash;

    protected override void Update()
    {
        if (_report is not { } report) return;
        if (_animationProgress < 1)
        {
            _animationProgress = Math.Min(_animationProgress + Time.DeltaTime * TimeAnimationSpeed, 1);
            ShowProgress(report);
            Tick();
        }
        else
        {
            ShowCash(report);
        }
    }

    private void StartCountUp(Report report)
    {
        _animationProgress = 0;
        _moneySoundPortion = SoundGap;
        _displayedCash = double.NaN;
        ShowProgress(report);
    }

    private void ShowProgress(Report report)
    {
        var passed = report.Span * _animationProgress;
        _totalTime.Value.Text = passed.ToOxaString(showZeroNum: true);
        _totalTime.Value.Color = (passed <= report.Paid ? Const.Color.WHITE : Const.Color.TIME_RED).Color;

        var unpaidShare = passed < report.Paid ? 1 - passed / report.Paid : 0;
        if (unpaidShare == 0) _passiveIncomeWobble.WobbleOnce();
        ShowCash(report, unpaidShare);

        _healthView.Replay(passed, isOver: _animationProgress == 1);
        _happinessView.Replay(passed, isOver: _animationProgress == 1);
    }

    private void ShowCash(Report report, double unpaidShare = 0)
    {
        var amount = report.MoneyEarned * (1 - unpaidShare * unpaidShare);
        if (amount == _displayedCash) return;
        _displayedCash = amount;
        _moneyEarned.Text = amount.ToShortOxaString();
        if (unpaidShare == 0) _moneyWobble.WobbleOnClick();
        // Who was happy all the time, or has multiplied the income, has missed nothing. Less than 1% is only rounding.
        _maxPotentialEarnValue.Active = report.MoneyEarned < 0.99 * report.Income.MaxPossibleMoneyEarned;
    }

    // Ticks faster the happier the character is.
    private void Tick()
    {
        _moneySoundPortion += Time.DeltaTime * Math.Max(Player.HappinessStat.GetAnimatedEfficiency(), SlowestTicking);
        if (_moneySoundPortion < SoundGap) return;
        _moneySoundPortion -= SoundGap;
        if (!Videos.IsPlaying.CurrentValue) Sounds.PlayOneShot(CommonSounds.Ticking);
    }
}
