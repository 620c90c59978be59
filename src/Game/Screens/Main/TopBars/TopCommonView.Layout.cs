using Game.Screens.Features.AdCharges;
using Game.Screens.Main.TopBars.Counters;

namespace Game.Screens.Main.TopBars;

partial class TopCommonView
{
    private const float StripLeft = 482;
    private const float PageWidth = 334;
    private const float CellWidth = 166;
    private const float IconSize = 58;

    private ScrollSnap _strip = null!;
    private GameObject _progress = null!;

    // Flying icons are children of the bar, because the strip's mask would clip them.
    private readonly GameObject _flights = new("Flights") { Place = Place.TopLeft(StripLeft, Margin, PageWidth, Counter.Height) };

    protected override GameObject Layout()
    {
        _amounts.AddRange(Animated(OxaStatType.Money, Coins), Animated(OxaStatType.Cryptals, Crystals));
        Box[] dots = [Dot(639), Dot(659)];
        _progress = new GameObject("Progress") { Children = [Strip(dots), .. dots] };
        var videos = Nested(new AdChargeView { Place = AdChargesPlace });
        return new("TopBar") { Children = [_progress, Crystals, Coins, videos, _flights] };
    }

    /// <summary>A gradient that makes the bar readable on a bright background. Windows place it below their controls.</summary>
    public static Box Shadow() => new(Fills.TopShade) { Place = Place.Top(0, 240) };

    private static Box Dot(float x) => new(Palette.White, Corners.Round) { Place = Place.At(x, 102, 9, 9) };

    private static Place Cell(int page, int index) => Place.Left(page * PageWidth + index * CellWidth, CellWidth, Counter.Height);

    private static Place IconIn(int index) => Place.Left(2 + index * CellWidth, IconSize, IconSize);

    private GameObject Strip(Box[] dots)
    {
        var pages = new GameObject("Pages")
        {
            Place = Place.Left(0, dots.Length * PageWidth, Counter.Height),
            Children =
            [
                Amount(0, OxaStatType.Knowledge, "bag"), Amount(1, OxaStatType.Respect, "respect"),
                Meter(0, CohortType.health), Meter(1, CohortType.happiness),
            ],
        };
        return new("Strip")
        {
            Place = _flights.Place,
            Components =
            [
                new Pill(), new Mask { Padding = new Insets(Top: -Margin, Right: Space.XS, Bottom: -Margin) }, new UIButton(),
                new ScrollView { IsHorizontal = true, Content = pages }, _strip = new ScrollSnap(PageWidth, dots),
            ],
            Children = [pages],
        };
    }

    private GameObject Amount(int index, OxaStatType currency, string picture)
    {
        var icon = new Icon(picture, IconSize) { Place = IconIn(0) };
        var amount = new Label(Style.Small.OneLine.Tabular) { Name = "Amount", Place = Place.Inset(left: 60, right: Space.XS) };
        _amounts.Add(_flights.AddChild(Nested(new CurrencyFlyAnimationWithText(currency, icon, amount) { Place = IconIn(index) })));
        return new($"{currency}") { Place = Cell(ProgressPage, index), Children = [icon, amount] };
    }

    private GameObject Meter(int index, CohortType stat)
    {
        var meter = new StatMeter(stat) { Place = Cell(StatsPage, index) };
        _flights.AddChild(Nested(new CurrencyFlyAnimationForHealthHappiness(meter) { Place = IconIn(index) }));
        return meter;
    }
}
