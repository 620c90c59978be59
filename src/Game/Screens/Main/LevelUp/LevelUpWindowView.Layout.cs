using Game.Screens.Main.Characters;

namespace Game.Screens.Main.LevelUp;

partial class LevelUpWindowView
{
    private const float SunY = 480;
    private const float SecondsATurn = 60;

    private readonly Group _description = new();
    private readonly Label _note = new(Style.Speech.Centred) { Place = Place.Inset((Space.L, Space.XS)) };
    private readonly LevelUpCellView _happinessRateCell = new("happiness_down", Style.RowText, isGain: false, Texts.UiLevelupLoss);
    private readonly LevelUpCellView _crystalsCell = new("crystal", Style.Amount, isGain: true);
    private ActionButton _closeButton = null!;
    private CharacterControllerView _character = null!;
    private Label _levelText = null!;
    private Bar _levelBar = null!;
    private Rays _rays = null!;
    private Image _confetti = null!;

    protected override GameObject Layout() => new("LevelUp")
    {
        Components = [new Box(Fills.Dawn)],
        Children = [new GameObject("Stage") { Place = Place.Centre(1080, 1920), Children = [.. Sunburst(), .. Hero(), Panel()] }],
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        _rays.GameObject.RotateTo(-360, SecondsATurn).Eased(Ease.Linear).Looped(backAndForth: false);
        _confetti.GameObject.Scale = new Vector2(0.3f);
        _confetti.GameObject.ScaleTo(1, 0.8f).Eased(Ease.OutCubic);
        _confetti.GameObject.MoveTo(_confetti.GameObject.Position - new Vector2(0, 90), 6).Eased(Ease.InOutSine).Looped();
    }

    private static Place AroundSun(float radius) => Place.At(540, SunY, 2 * radius, 2 * radius);

    private GameObject[] Sunburst() =>
    [
        _rays = new Rays(16, opacity: 0.62f) { Place = AroundSun(900), Color = Palette.Apricot },
        new Box(Palette.Apricot.WithAlpha(0.3f), Corners.Round) { Place = AroundSun(390) },
        new Box(Palette.Sunlight.WithAlpha(0.38f), Corners.Round) { Place = AroundSun(330) },
        new Box(Fills.Sun, Corners.Round) { Place = AroundSun(272) },
        _confetti = new Image("scenes/confetti") { Place = Place.Top(0, 1080) },
    ];

    private GameObject[] Hero() =>
    [
        new Image("scenes/pedestal") { Place = Place.TopCentre(802, 614, 356) },
        _character = new CharacterControllerView { Place = Place.TopCentre(112, 480, 800) },
        _levelText = new Label(Style.Giant.OneLine) { Name = "Level", Place = Place.TopCentre(876, 420, 190) },
    ];

    private Card Panel() => new(Fills.Popup, Radius.Popup)
    {
        Place = Place.TopCentre(1112, 900, 690),
        Rim = new Rim(6, Palette.Ink),
        Shine = 0.4f,
        Children =
        [
            new GameObject("Description")
            {
                Components = [_description],
                Children =
                [
                    new Paper { Place = Place.Top(166, 124, Space.XL), Children = [_note] },
                    Wells(308, 74, Gain("health_up", Texts.UiLevelupHealth), Gain("happiness_up", Texts.UiLevelupHappiness)),
                ],
            },
            // In front of the description, which slides out from behind the bar.
            _levelBar = new Bar(Fills.Experience, 48) { Place = Place.TopLeft(88, 88, 772, 48) },
            new GameObject("EndOfBar") { Place = Place.TopLeft(846, 80, 0, 66), Children = [new Glints()] },
            new Icon("level", 92) { Place = Place.TopLeft(28, 66, 92, 92) },
            Wells(402, 116, _happinessRateCell, _crystalsCell),
            new TapeTitle(Texts.UiLevelupTitle, Style.Amount) { Place = Place.TopCentre(-48, 700, 104) },
            _closeButton = new ActionButton(ButtonType.Action, Texts.UiLevelupClose)
            {
                Name = "Close", Place = Place.BottomCentre(Space.XL, 480, ButtonSize.M.Height),
            },
        ],
    };

    private static Row Wells(float y, float height, params GameObject[] wells) =>
        new() { Place = Place.Top(y, height, Space.XL), Gap = 26, Children = wells };

    private static Row Gain(string icon, Words words) => new()
    {
        Place = Place.Grow(),
        Padding = (Space.M, 0),
        Gap = 14,
        Along = Align.Centre,
        Components = [new Well(Radius.Row)],
        Children = [new Icon(icon, 58), new Label(words, Style.Strong.OneLine)],
    };
}
