namespace Game.Screens.Main.PlayerLevel;

partial class PlayerLevelUpgradeView
{
    private const float HeadHeight = 138;

    private static readonly TextStyle Figure = Style.Lead.OneLine;

    private readonly StatLine _respect = new("respect", Texts.UiStatRespect);
    private readonly StatLine _health = new("health", Texts.UiStatHealth), _happiness = new("happiness", Texts.UiStatHappiness);
    private readonly Label _currentLevelTitle = new(Style.Heading.OneLine.Left), _nextLevelTitle = new(Style.PopupTitle.OneLine);
    private readonly Label _nextLevelRespect = new(Figure.Centred);
    private readonly Label _nextLevelHealth = new(Figure.Centred.In(Palette.Good));
    private readonly Label _nextLevelHappiness = new(Figure.Centred.In(Palette.Good));
    private readonly IconLabel _nextLevelRate = RateLabel();
    private readonly Label _noteText = new(Style.Speech.Centred) { Place = Place.Inset((120, Space.XS)) };
    private GameObject _nextLevelPanel = null!, _note = null!;

    protected override GameObject Layout() => new Column
    {
        Name = "Level",
        Place = Place.Grow(),
        Gap = Space.Window,
        Children =
        [
            new Row
            {
                Place = Place.Grow(),
                Gap = 40,
                Children =
                [
                    new Column
                    {
                        Place = Place.Grow(3),
                        Padding = (Space.L, 0),
                        Components = [new ListGround(Radius.Speech)],
                        Children = [Head(_currentLevelTitle, Align.Start), .. Divided(_respect, _health, _happiness)],
                    },
                    _nextLevelPanel = NextLevel(),
                ],
            },
            _note = new Paper { Name = "Note", IsTaped = true, Place = Place.Sized(height: 132), Children = [_noteText] },
        ],
    };

    private static IconLabel RateLabel() =>
        new("controls/rise", default, Style.Detail.OneLine.Centred) { Name = "Rate", Active = false, Icon = { Place = Place.Square(24) } };

    private static Row Head(Label title, Align along) =>
        new() { Place = Place.Sized(height: HeadHeight), Gap = Space.M, Along = along, Children = [new Icon("level", 84), title] };

    private static IEnumerable<GameObject> Divided(params GameObject[] rows) => rows.SelectMany(row => (GameObject[])[new Divider(), row]);

    private static Column Promise(params GameObject[] lines) => new() { Place = Place.Grow(), Along = Align.Centre, Children = lines };

    private Column NextLevel() => new()
    {
        Name = "NextLevel",
        Place = Place.Grow(2),
        Padding = (Space.L, 0),
        Components = [new Card(Fills.DeepCard, Radius.Speech) { IsGolden = true, Shadow = default }],
        Children =
        [
            Head(_nextLevelTitle, Align.Centre),
            .. Divided(Promise(_nextLevelRespect), Promise(_nextLevelHealth), Promise(_nextLevelHappiness, _nextLevelRate)),
            new GameObject("Arrow")
            {
                Place = Place.At(-20, 66, 82, 82).Floating(), Rotation = -90, Children = [new Icon("step_next", 82)],
            },
        ],
    };

    private sealed class StatLine(string icon, LocalizationConst caption) : Component
    {
        public Icon Icon { get; } = new(icon, 92);
        public Label Value { get; } = new(Figure);
        public IconLabel Rate { get; } = RateLabel();

        protected override GameObject Layout() => new Row
        {
            Place = Place.Grow(),
            Gap = 18,
            Children =
            [
                Icon,
                new Column
                {
                    Place = Place.Grow(),
                    Along = Align.Centre,
                    Children =
                    [
                        new Label(caption, Style.Second.OneLine),
                        new Row { Gap = Space.XS, Children = [Value, new Spacer(), Rate] },
                    ],
                },
            ],
        };
    }
}
