namespace Game.Screens.Main.Gauges;

/// <summary>A stat's range as a bar of efficiency bands. A marker shows the current value, and an overlay the guaranteed minimum.</summary>
public sealed partial class CohortProgressBar : InnerViewGeneric<PlayerStat>
{
    private const float LeastForMultiplier = 0.1f;

    private readonly CellList<CohortChunk> _chunks = new(() => new CohortChunk()) { Name = "Bands" };
    private readonly Box _guaranteed = new(Palette.Guaranteed) { Name = "Guaranteed", Children = [new Icon("guard", 40)] };
    private readonly MainScreenCohortSlider _slider;
    private ViewContext? _sliderContext;

    public CohortProgressBar(CohortType stat) => _slider = new MainScreenCohortSlider(stat);

    /// <summary>The part of the parent between two fractions of its width.</summary>
    public static Place Between(float from, float to) => Place.Fill with { AnchorMin = new(from, 0), AnchorMax = new(to, 1) };

    protected override GameObject Layout() => new("CohortBar")
    {
        Components = [new Box(Palette.Ink, Corners.Round) { Rim = Elevation.Rim }],
        Children = [new Mask(Corners.Round) { Children = [_chunks, _guaranteed] }, _slider],
    };

    protected override void FillInternal(PlayerStat stat, ViewContext context)
    {
        var bands = stat.Cohort.Prototypes.ToList();
        var efficiency = stat.GetEfficiency();
        var end = bands[^1].To;
        var neutral = Math.Max(0, bands.FindLastIndex(band => Mathf.Approximately(band.Efficiency, 1)));
        var current = bands.FindLastIndex(band => band.Efficiency == efficiency);
        _chunks.Show(bands.Index(), (chunk, band) =>
        {
            chunk.Active = stat.MinFraction < band.Item.To;
            // Only what the guaranteed minimum leaves free, so that it does not cover the multiplier.
            var from = Math.Max(band.Item.From / end, stat.MinFraction);
            var to = band.Item.To / end;
            chunk.Place = Between(from, to);
            chunk.Show(band.Item.Efficiency, CohortColors.Get(band.Index, neutral), distanceFromCurrent: band.Index - current);
            if (to - from < LeastForMultiplier) chunk.HideMultiplier();
        });

        _guaranteed.Active = stat.MinFraction > 0;
        _guaranteed.Place = Between(0, stat.MinFraction);

        // Filled once for each showing: filling it again would remove the icons that are flying to it.
        if (_sliderContext != context)
        {
            _sliderContext = context;
            _slider.Fill(context);
        }
        _slider.ProgressFraction = stat.Fraction;
        _slider.ShowEffect(stat);
    }
}
