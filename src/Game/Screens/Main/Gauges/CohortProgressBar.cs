namespace Game.Screens.Main.Gauges;

/// <summary>A stat's range as a bar of efficiency bands, with a marker where it stands and a cover over its guaranteed part.</summary>
public sealed class CohortProgressBar : InnerViewGeneric<PlayerStat>
{
    private readonly CellList<CohortChunk> _chunks = new(() => new CohortChunk()) { Name = "Bands" };
    private readonly Box _guaranteed = new(Palette.Guaranteed) { Name = "Guaranteed", Children = [new Icon("premium", 40)] };
    private readonly MainScreenCohortSlider _slider;
    private ViewContext? _sliderContext;

    public CohortProgressBar(CohortType stat) => _slider = new MainScreenCohortSlider(stat);

    /// <summary>The part of a parent between two shares of its width.</summary>
    public static Place Between(float from, float to) => Place.Fill with { AnchorMin = new(from, 0), AnchorMax = new(to, 1) };

    protected override GameObject Layout() => new("CohortBar")
    {
        Components = [new Box(Palette.Ink, Corners.Round) { Rim = Elevation.Rim }],
        Children = [new Mask(Corners.Round) { Children = [_chunks, _guaranteed] }, _slider],
    };

    protected override void FillInternal(PlayerStat stat, ViewContext context)
    {
        var bands = stat.Cohort.Prototypes.ToList();
        var (efficiency, end) = (stat.GetEfficiency(), bands[^1].To);
        var neutral = Math.Max(0, bands.FindLastIndex(band => Mathf.Approximately(band.Efficiency, 1)));
        var current = bands.FindLastIndex(band => band.Efficiency == efficiency);
        _chunks.Show(bands.Index(), (chunk, band) =>
        {
            chunk.Active = stat.MinFraction < band.Item.To;
            chunk.Place = Between(band.Item.From / end, band.Item.To / end);
            chunk.Show(band.Item.Efficiency, CohortColors.Get(band.Index, neutral), distanceFromCurrent: band.Index - current);
        });

        (_guaranteed.Active, _guaranteed.Place) = (stat.MinFraction > 0, Between(0, stat.MinFraction));

        // Filling the marker anew would let go of the icons that are on their way to it.
        if (_sliderContext != context) _slider.Fill(_sliderContext = context);
        (_slider.ProgressFraction, _slider.Efficiency) = (stat.Fraction, efficiency);
    }
}
