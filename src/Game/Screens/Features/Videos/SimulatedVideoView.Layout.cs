namespace Game.Screens.Features.Videos;

// The scene is aligned to the bottom, so that a taller window shows more sky.
partial class SimulatedVideoView
{
    private static readonly (LocalizationConst Headline, LocalizationConst Line)[] Adverts =
    [
        (Texts.UiAdvert1Headline, Texts.UiAdvert1Line),
        (Texts.UiAdvert2Headline, Texts.UiAdvert2Line),
        (Texts.UiAdvert3Headline, Texts.UiAdvert3Line),
        (Texts.UiAdvert4Headline, Texts.UiAdvert4Line),
        (Texts.UiAdvert5Headline, Texts.UiAdvert5Line),
        (Texts.UiAdvert6Headline, Texts.UiAdvert6Line),
    ];

    private readonly SquareButton _close = SquareButton.CloseScreen();
    private readonly Puppet _presenter = new("girl") { Place = Place.BottomLeft(0, 516, 528, 880) };
    private readonly SecondsDial _countdown = new(156, segments: (int)SimulatedVideoPlayer.PlaySeconds)
    {
        Place = Place.BottomLeft(72, 46, 156, 156),
    };
    private TapeTitle _headline = null!;

    protected override GameObject Layout() => new("SimulatedVideo")
    {
        Components = [new Box(Palette.Sky) { CatchesPointer = true }],
        Children =
        [
            new Image("scenes/stage") { Place = Place.Bottom(0, Screen.MinCanvasHeight) },
            new Box(new Gradient(Palette.Sky, Palette.Sky.WithAlpha(0))) { Place = Place.Bottom(Screen.MinCanvasHeight - 300, 300) },
            new Image($"adverts/{Player.Advert}") { Place = Place.BottomLeft(520, 814, 440, 462) },
            new Label(Texts.UiAdvertMaker, Style.PaperNote.Centred.OneLine.In(Palette.Ink)) { Place = Place.BottomLeft(620, 680, 240, 56) },
            _presenter,
            new Box(Fills.TopShade) { Place = Place.Top(0, 300) },
            new Row
            {
                Place = Place.TopLeft(Space.XL, 40, height: 72),
                Components = [new Pill()],
                Padding = (Space.S, 0, Space.L, 0),
                Gap = Space.S,
                Children = [new Icon("ad", 64), new Label(Texts.UiAdMark, Style.Number.In(Palette.Best))],
            },
            _close,
            _headline = new TapeTitle(Adverts[Player.Advert - 1].Headline, Style.Headline) { Place = Place.Bottom(1558, 200, 100) },
            new Label(Adverts[Player.Advert - 1].Line, Style.Heading) { Place = Place.Bottom(1462, 100, 70) },
            Card.Sheet(Place.Bottom(0, 336)),
            new Column
            {
                Place = Place.Bottom(224, sides: 60),
                Components = [new Paper { IsTaped = true }],
                Padding = (110, Space.L),
                Children =
                [
                    new Label(Texts.UiAdNote.Heading(), Style.PaperHeading.Centred.OneLine),
                    new Label(Texts.UiAdNote.BelowHeading(), Style.Speech.Centred.In(Palette.PaperSecond)),
                ],
            },
            _countdown,
            new Label(Texts.UiAdStay.Heading(), Style.Heading.Left.OneLine) { Place = Place.BottomLeft(262, 114, 770, 66) },
            new Label(Texts.UiAdStay.BelowHeading(), Style.Body.OneLine.In(Palette.Mist)) { Place = Place.BottomLeft(262, 66, 770, 46) },
        ],
    };
}
