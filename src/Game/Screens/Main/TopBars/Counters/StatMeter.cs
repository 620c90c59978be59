using Game.Screens.Main.Gauges;

namespace Game.Screens.Main.TopBars.Counters;

/// <summary>A compact display of a stat: a face, its change per hour and a thin bar.</summary>
public sealed class StatMeter(CohortType stat) : Component
{
    private readonly IReadOnlyList<Sprite> _moods = StatMoods.Of(stat);
    private readonly Bar _bar = new(height: 22) { Place = Place.TopLeft(60, 41, 94, 22) };
    private readonly Icon _arrow = new("controls/rise", 20) { Place = Place.TopLeft(60, 14, 20, 20) };
    private readonly Label _rate = new(Style.Note.OneLine.In(Palette.White)) { Name = "Rate", Place = Place.TopLeft(82, 7, 76, 34) };

    public CohortType Stat => stat;

    public Icon Icon { get; } = new($"{stat}", 58) { Place = Place.Left(2, 58, 58) };

    public void Show(float fraction, string rate, bool isRising)
    {
        Icon.Sprite = _moods.At(fraction);
        _bar.Share = fraction;
        _bar.Fill = Palette.Band(fraction);
        _arrow.Color = isRising ? Palette.Good : Palette.Bad;
        _arrow.GameObject.Rotation = isRising ? 0 : 180;
        _rate.Text = rate.Trim();
    }

    protected override GameObject Layout() => new($"{stat}") { Children = [Icon, _arrow, _rate, _bar] };
}
