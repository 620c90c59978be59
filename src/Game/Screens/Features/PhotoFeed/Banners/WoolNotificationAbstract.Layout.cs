namespace Game.Screens.Features.PhotoFeed.Banners;

partial class WoolNotificationAbstract
{
    private const float SlideSpeed = 3100;
    private const float RiseToTopBar = 34;
    private const float RiseToTheTop = 110;
    private const float Width = 858, WidthOverCountdown = 930, Height = 126;
    private static readonly Place Shown = Place.TopLeft(32, 130, Width, Height).PivotedAt(0, 1);
    private static readonly Place Hidden = Place.TopLeft(-972, 130, Width, Height).PivotedAt(0, 1);

    private readonly Photograph _photo = new() { Place = Place.At(78, 60, 126, 139), Tilt = 4 };
    private readonly Label _name = new(Style.Figure.In(Palette.Ink));
    private readonly Label _secondLine = new(Style.PaperSecond with { LineHeight = 1.05f });
    private readonly Label _reward = new(Style.PaperTitle.OneLine.In(Palette.PaperAmount)) { Name = "Reward" };
    private readonly Label _moreCount = new(Style.Tag);
    private GameObject _more = null!;
    private AppearHideFromTarget _slide = null!;

    protected KeyButton Paper { get; private set; } = null!;

    /// <param name="others">Number of further people or stories, shown as "+3".</param>
    protected void ShowPerson(PortraitData portrait, string name, string secondLine, int others, string reward = "")
    {
        _photo.Fill(portrait, new ViewContext(null));
        _name.Text = name;
        _secondLine.Text = secondLine;
        _reward.Text = reward;
        _reward.Active = reward != "";
        _moreCount.Text = $"+{others}";
        _more.Active = others > 0;
    }

    protected override GameObject Layout()
    {
        var hidden = new GameObject("Hidden") { Place = Hidden };
        var shown = new GameObject("Shown") { Place = Shown };
        Paper = new KeyButton(ButtonType.Paper, corner: 26, lip: 8)
        {
            Name = "Banner",
            Place = Hidden,
            Components = [_slide = new AppearHideFromTarget(hidden, shown, SlideSpeed)],
            Children =
            [
                _photo,
                new Tape(1) { Place = Place.At(72, -3, 76, 24) },
                _more = MorePill(),
                new Row
                {
                    Place = Place.Inset(left: 208, right: Space.L),
                    Gap = Space.M,
                    Children = [new Column { Place = Place.Grow(), Along = Align.Centre, Children = [_name, _secondLine] }, _reward],
                },
            ],
        };
        return new(GetType().Name) { Children = [hidden, shown, Paper] };
    }

    private Box MorePill() => new(Palette.White, Corners.Round)
    {
        Name = "More",
        // Grows to the left, away from the name.
        Place = Place.TopLeft(190, -18, height: 50) with { Pivot = new(1, 0.5f) },
        Rim = Elevation.Rim,
        Components = [new Row { Padding = (18, 0) }],
        Children = [new Box(Palette.News, Corners.Round) { Place = Place.Inset(4).Floating() }, _moreCount],
    };
}
