namespace Game.Screens.Main.Popups;

/// <summary>The player's income, and the time it takes to earn a price.</summary>
public sealed class NotEnoughCurrencyWindowViewMoney : InnerView<double>
{
    private readonly Fact _income = new("coin", Texts.UiNomoneyIncome, Palette.Money);
    private readonly Fact _timeNeeded = new("time", Texts.UiLowonmoneyBodyEstimate.With(""));

    [Inject] private IMoneyGeneratorService Generator { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;

    public override void Fill(double price)
    {
        base.Fill(price);
        _income.Value.Text = $"{Generator.IncomePerHour.CurrentValue.ToShortOxaString()}/{Const.Units.Time.HOURS}";
        var wait = GetTime(price);
        _timeNeeded.Value.Text = wait == TimeSpan.MaxValue ? Texts.UiNomoneyNever.Text : wait.ToOxaString(showZeroNum: true);
    }

    /// <summary>The time until the price can be paid, in whole income cycles; <see cref="TimeSpan.MaxValue"/> if never.</summary>
    public TimeSpan GetTime(double price)
    {
        var missing = price - Money.Money.Value;
        var perCycle = Generator.IncomePerInterval.CurrentValue;
        if (missing <= 0) return TimeSpan.Zero;
        if (perCycle <= 0) return TimeSpan.MaxValue;

        var seconds = (double)MathF.Ceiling((float)(missing / perCycle)) * Generator.IncomeIntervalSeconds;
        return seconds < Math.Floor(TimeSpan.MaxValue.TotalSeconds) ? TimeSpan.FromSeconds(seconds) : TimeSpan.MaxValue;
    }

    protected override GameObject Layout() => new Row { Gap = Space.M, Children = [_income, _timeNeeded] };
}
