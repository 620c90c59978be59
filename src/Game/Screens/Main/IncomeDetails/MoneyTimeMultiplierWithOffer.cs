namespace Game.Screens.Main.IncomeDetails;

/// <summary>A booster with its value and remaining time, or an invitation to get one while there is none.</summary>
public sealed class MoneyTimeMultiplierWithOffer : GameBehaviour
{
    private readonly Label _text = new(Style.Value.OneLine) { Name = "Multiplier" };
    private readonly Label _duration = new(Style.Second.OneLine) { Name = "Duration" };
    private readonly Gate.Integer _secondsShown = new();
    private readonly GameObject _gotBoosterContent;
    private readonly GameObject _noBoosterContent = new Icon("booster", 72) { Name = "NoBooster", Place = Place.Centre(72, 72) };
    private DateTime? _endTime;

    public MoneyTimeMultiplierWithOffer() =>
        _gotBoosterContent = new Column { Name = "Booster", Along = Align.Centre, Children = [_text, _duration] };

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;

    public void Fill(BoosterData? data)
    {
        _noBoosterContent.Active = data is null;
        _gotBoosterContent.Active = data is not null;
        _endTime = data is null ? null : new DateTime(data.ExpirationTime);
        _secondsShown.ValueIsDefined = false;
        if (data is not null) _text.Text = $"x{data.Value.ToShortOxaString()}";
    }

    protected override GameObject Layout() => new("SpecialOffer")
    {
        Place = Place.Sized(height: ListRow.Height),
        Children = [_noBoosterContent, _gotBoosterContent],
    };

    protected override void LateUpdate()
    {
        if (_endTime is not { } end) return;
        var seconds = Math.Max(0, (int)(end - LifeCycle.GameDateTime).TotalSeconds);
        if (_secondsShown.TryChange(seconds)) _duration.Text = TimeSpan.FromSeconds(seconds).ToOxaString(showZeroNum: true);
    }
}
