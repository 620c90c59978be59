using Game.Screens.Main.Characters;

namespace Game.Screens.Main.Post;

partial class PostWindowView
{
    private ActionButton _closeButton = null!;
    private PortraitView _portrait = null!;
    private PostPhoto _photo = null!;
    private Label _userName = null!, _time = null!, _caption = null!, _respectEarned = null!;
    private CurrencyFlyingAnimationController _hats = null!;
    private GameObject _crowd = null!;

    protected override GameObject Layout() => new("Post")
    {
        Components = [new Box(Fills.Post)],
        Children =
        [
            new Rays(16, opacity: 0.2f) { Place = Place.Centre(2200, 2200, y: 200), Color = Palette.Mist },
            new Image("scenes/crowd") { Place = Place.Bottom(0, 460) },
            _crowd = new GameObject("Crowd") { Place = Place.Bottom(280, 200, sides: -420) },
            new Paper(corner: 36)
            {
                Place = Place.Centre(936, 1284, y: 234),
                Children =
                [
                    new PortraitFrame(92) { Place = Place.At(98, 84, 92, 92), Children = [_portrait = new PortraitView()] },
                    _userName = new Label(Style.PaperHeading.OneLine)
                    {
                        Name = "User", ReadsTags = false, Place = Place.TopLeft(176, 54, 530, 64),
                    },
                    _time = new Label(Style.RowText.OneLine.Right.In(Palette.PaperSecond)) { Place = Place.TopRight(40, 58, 180, 60) },
                    _photo = new PostPhoto { Place = Place.TopCentre(160, 872, 844) },
                    _caption = new Label(Style.Figure.Centred.In(Palette.Ink)) { Place = Place.TopCentre(1012, 860, 68) },
                    new Tape(34) { Place = Place.At(34, 10, 170, 46) },
                    new Tape(-34) { Place = Place.At(902, 10, 170, 46) },
                    Counter(),
                ],
            },
            _closeButton = new ActionButton(ButtonType.Action, Texts.UiPostClose, ButtonSize.L)
            {
                Name = "Close", Place = Place.BottomCentre(Space.XXL, 600, ButtonSize.L.Height),
            },
        ],
    };

    private Card Counter()
    {
        var hat = new Icon("respect", 168) { Place = Place.At(100, 70, 168, 168) };
        return new Card(new Gradient(Palette.Plum800, Palette.Plum900), Corners.Round)
        {
            Place = Place.TopCentre(1100, 520, 148),
            Components = [new TutorialTarget("postWindowView.respect")],
            Children =
            [
                _respectEarned = new Label(Style.Huge.OneLine.Tabular)
                {
                    Name = "Respect", Place = Place.Inset(left: 204, right: Space.XL),
                },
                hat,
                _hats = new CurrencyFlyingAnimationController { Place = hat.Place, FlySprite = hat.Sprite, TargetToUpscale = hat },
            ],
        };
    }
}
