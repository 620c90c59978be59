using Game.Screens.Main.Gauges;

namespace Game.Screens.Main.TopBars.Counters;

/// <summary>A compact display of a stat: a face, its change per hour and a bar. The wide form also shows the percentage.</summary>
public sealed class StatMeter(CohortType stat, bool isWide = false) : Component
{
    public const float Width = 440;

    private readonly IReadOnlyList<Sprite> _moods = StatMoods.Of(stat);
    private readonly Bar _bar = new(height: isWide ? 42 : 22)
    {
        Place = isWide ? Place.Left(72, 200, 42) : Place.TopLeft(60, 41, 94, 22),
    };
    private readonly Icon _arrow = new("controls/rise", isWide ? 26 : 20)
    {
        Place = isWide ? Place.Left(286, 26, 26) : Place.TopLeft(60, 14, 20, 20),
    };
    private readonly Label _rate = new((isWide ? Style.Strong : Style.Note).OneLine.In(Palette.White))
    {
        Name = "Rate",
        Place = isWide ? Place.Left(318, 112, 40) : Place.TopLeft(82, 7, 76, 34),
    };

    public CohortType Stat => stat;

    public Icon Icon { get; } = isWide
        ? new($"{stat}", 74) { Place = Place.Left(-8, 74, 74) }
        : new($"{stat}", 58) { Place = Place.Left(2, 58, 58) };

    public void Show(float fraction, string rate, bool isRising)
    {
        Icon.Sprite = _moods.At(fraction);
        _bar.Share = fraction;
        _bar.Fill = Palette.Band(fraction);
        if (isWide) _bar.ProgressText.Text = $"{MathF.Round(fraction * 100)}%";
        _arrow.Color = isRising ? Palette.Good : Palette.Bad;
        _arrow.GameObject.Rotation = isRising ? 0 : 180;
        _rate.Text = rate.Trim();
        _arrow.Active = !_rate.Text.StartsWith("0%", StringComparison.Ordinal);
    }

    protected override GameObject Layout() => new($"{stat}")
    {
        Components = isWide ? [new Pill()] : [],
        Children = [Icon, _arrow, _rate, _bar],
    };
}
