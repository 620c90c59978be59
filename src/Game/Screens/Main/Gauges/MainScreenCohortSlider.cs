using Game.Screens.Main.TopBars.Counters;

namespace Game.Screens.Main.Gauges;

/// <summary>The marker on a cohort bar: a face for the stat's value, and the current multiplier.</summary>
public sealed class MainScreenCohortSlider(CohortType stat) : OxaInnerView
{
    private const float Size = 76;

    private readonly IReadOnlyList<Sprite> _moods = StatMoods.Of(stat);
    private readonly Icon _mood = new($"{stat}", Size);
    private readonly TagPill _multiplier = new();

    public float ProgressFraction
    {
        set
        {
            Place = Place.Square(Size) with { AnchorMin = new(value, 0.5f), AnchorMax = new(value, 0.5f) };
            _mood.Sprite = _moods.At(value);
        }
    }

    public void ShowEffect(PlayerStat shown) => _multiplier.ShowEffect(shown);

    protected override GameObject Layout()
    {
        _multiplier.Place = Place.Centre(height: 44, y: -62);
        var flights = Nested(new CurrencyFlyingAnimationForOxa(StatMoods.CurrencyOf(stat), _mood));
        return new("Marker") { Children = [_mood, _multiplier, flights] };
    }

    protected override void FillInternal(ViewContext context) { }
}
