/*
 * Lays out samples of the controls on one large sheet with fixed coordinates. Build puts a
 * background behind the sheet and fills it with six panels, made by static methods that share
 * small helpers for buttons, cards, values and gauges. Buttons and gauges whose look cannot be set
 * by properties alone get a component, Posed or Filled, that acts when it starts. No game runs
 * behind the sheet, so its texts and amounts are plain samples.
 */
namespace Gallery.Scenes.Controls;

/// <summary>An overview of the controls and colours, scaled down to the width of the canvas.</summary>
internal sealed class ComponentsScene : Scene
{
    /// <summary>
    /// Width in the sheet's own units, in which the panels are placed. Build divides the canvas
    /// width by it, so a canvas of 860 would give a scale of 0.5. A panel that moves past this
    /// width would leave the canvas.
    /// </summary>
    private const float SheetWidth = 1720;

    /// <summary>
    /// Shared by the button panel, the measures and the two small windows, so a change here
    /// recolours them together.
    /// </summary>
    private static readonly Gradient Board = new(Fills.Window.Start, Palette.Dusk);

    /// <summary>
    /// The background comes first so that the sheet lies over it. The panels are placed by hand:
    /// the left column runs from 48 to 848, the right one from 880 to 1672, and 48 remains on the
    /// right. The lowest panel ends at 1852 + 630 = 2482, again 48 short of the sheet's height. A
    /// panel that grows therefore needs the ones below it moved and the height raised.
    /// </summary>
    protected override void Build() => Show(
        new Box(new Gradient(Color.Hex(0xFFE7BE), Color.Hex(0xFFC99C))),
        new GameObject("Sheet")
        {
            Place = Place.Centre(SheetWidth, 2530),
            Scale = new Vector2(Screen.CanvasWidth / SheetWidth),
            Children = [Buttons(), Career(), Lists(), Measures(), Popup(), Goods()],
        });

    /// <summary>
    /// The order of the children makes the rows, two cells to each: five pairs, then the discount
    /// beside the quiet button, then the disabled button beside its note. The headings float in the
    /// top padding of 76. The second one stands at 422 because a column is (800 − 42 − 42 − 44) / 2
    /// = 336 wide, and 42 + 336 + 44 = 422; change the padding or gap and it has to move too.
    /// </summary>
    private static GameObject Buttons() => new Grid
    {
        Place = Place.TopLeft(48, 40, 800, 1130),
        Components = [new Box(Board, 40)],
        Padding = (42, 76, 42, 0),
        Gap = 44,
        RowGap = 36,
        CellHeight = 112,
        Children =
        [
            new Label("Normal", Style.Note) { Place = Place.TopLeft(42, 24).Floating() },
            new Label("Pressed", Style.Note) { Place = Place.TopLeft(422, 24).Floating() },
            .. Pair(ButtonType.Action, "Apply"),
            .. Pair(ButtonType.CollectReward, "Collect", "ad"),
            .. Pair(ButtonType.Ad, "−21m", "ad"),
            .. Pair(ButtonType.Purchase, "2.45 K", "coin"),
            .. Pair(ButtonType.PurchaseIAP, "USD 4.99"),
            new ActionButton(ButtonType.Discount, "28") { Icon = "crystal", OldPrice = "40", Discount = "−30%" },
            new Column
            {
                Children =
                [
                    new Label("What cannot be undone is quiet:", Style.Note.OneLine),
                    new ActionButton(ButtonType.Quiet, "Start over", ButtonSize.S) { Icon = "fail", Place = Place.Fill },
                ],
            },
            new ActionButton(ButtonType.Disabled, "9.85 K") { Icon = "coin" },
            new Label("Disabled has no pressed state; it shakes its head.", Style.Second),
        ],
    };

    /// <summary>
    /// Returns two separate buttons, normal and pressed, for the caller to spread into neighbouring
    /// grid cells. Posed finds the button on its own object, which is why it is passed as a
    /// component and not as a child.
    /// </summary>
    private static GameObject[] Pair(ButtonType kind, string text, string? icon = null) =>
    [
        new ActionButton(kind, text) { Icon = icon },
        new ActionButton(kind, text) { Icon = icon, Components = [new Posed(PressState.Pressed)] },
    ];

    /// <summary>
    /// Fixes the right column at 880 with a width of 792, so a caller chooses just the top and the
    /// height. The two windows take 40 to 546 and 580 to 1170, and the second ends level with the
    /// button panel.
    /// </summary>
    private static Card SmallWindow(float y, float height, params GameObject[] children) => new(Board, Radius.Sheet)
    {
        Place = Place.TopLeft(880, y, 792, height),
        Shadow = Elevation.Popup,
        Shine = 0.35f,
        Children = children,
    };

    /// <summary>
    /// The inner card runs from 160 to 476 and leaves 30 of the window's 506 below it.
    /// </summary>
    private static GameObject Career() => SmallWindow(40, 506,
        new TapeTitle("Career", Style.WindowTitle) { Place = Place.TopCentre(30, 500, 100) },
        SquareButton.Close(Place.TopRight(32, 34, 84, 84)),
        new Card
        {
            Place = Place.Top(160, 316, Space.Window),
            Children =
            [
                new PictureTile("mascots/tacos") { Place = Place.TopLeft(24, 26, 150, 150), HasHalo = false },
                new Label("Cloud Tacos", Style.Heading.Left) { Place = Place.TopLeft(200, 28) },
                new Label("Tacos, but on a server.", Style.Second) { Place = Place.TopLeft(200, 82) },
                Values(Place.TopLeft(196, 128),
                    new ValueWell("coin_up", "+12", Palette.Money), new ValueWell("health_down", "−2%", Palette.Bad)),
                Values(Place.TopLeft(24, 212), Condition("bag", "20"), Condition("respect", "90")),
                new ActionButton(ButtonType.Action, "Apply", ButtonSize.S) { Place = Place.BottomRight(24, 26, 254) },
            ],
        });

    /// <summary>
    /// Marks the requirement as met by hand, because no player is there to compare it with.
    /// </summary>
    private static ValueWell Condition(string icon, string text) => new(icon, text, height: ValueWell.High) { IsMet = true };

    private static Row Values(Place place, params GameObject[] wells) => new() { Place = place, Gap = 14, Children = wells };

    /// <summary>
    /// The tabs take 444 from the top offset of 30, so the row of switches begins at 474, right
    /// below them. The header is open before Folds.Of receives it, and Folds.Of reads that once to
    /// decide whether the rows start visible.
    /// </summary>
    private static GameObject Lists() => SmallWindow(580, 590,
        new Tabs(new Tab("Money"), new Tab("Happiness"), new Tab("Health"))
        {
            Place = Place.Top(30, 444, Space.Window),
            Children =
            [
                Folds.Of(
                    new FoldoutHeader("star", "Multipliers") { IsOpen = true, Value = { Text = "x1.8" } },
                    Multiplier("happiness", "A good mood", "while above 75%", "x1.5"),
                    Multiplier("booster", "Drink water, on purpose", "12m 40s left", "x1.2")),
            ],
        },
        new ListRow("speaker", "Sounds")
        {
            Place = Place.Top(474, ListRow.Height, Space.Window),
            Children = [new Switch { IsOn = true }, new Switch()],
        });

    /// <summary>
    /// The nested initialisers change the labels that the row already has and do not replace them.
    /// The second line is also switched on here, along with its text.
    /// </summary>
    private static ListRow Multiplier(string icon, string title, string second, string value) =>
        new(icon, title) { Second = { Text = second, Active = true }, Value = { Text = value, Color = Palette.Good } };

    /// <summary>
    /// The income bar shows a preview beyond its share: of four segments, 0.5 fills two and 0.75
    /// reaches the end of the third.
    /// </summary>
    private static GameObject Measures() => new Box(Board, 40)
    {
        Place = Place.TopLeft(48, 1206, 800, 610),
        Children =
        [
            Gauge(116, "health_max", 0.93f, 0.25f, "+4%/h", "x1.5"),
            Gauge(380, "happiness_75", 0.62f, 0.25f, "−3%/h", "x1.2"),
            Gauge(644, "happiness_25", 0.18f, 0.1f, "−5%/h", "x0.5"),
            new Bar { Place = Place.Top(310, sides: 40), Share = 0.62f },
            new Bar(Fills.Income) { Place = Place.Top(376, sides: 40), Share = 0.5f, Preview = 0.75f, Segments = 4 },
            new Bar(Fills.Experience) { Place = Place.Top(442, sides: 40), Share = 0.34f, Segments = 8 },
            new Counter("coin", Palette.Money) { Place = Place.TopLeft(44, 512, 232, Counter.Height), Amount = { Text = "1.28 K" } },
            new Counter("crystal", hasPlus: true) { Place = Place.TopLeft(296, 512, 212, Counter.Height), Amount = { Text = "12" } },
            new Icon("badge_new", 60) { Place = Place.At(562, 548, 60, 60) },
            new Icon("badge_update", 60) { Place = Place.At(632, 548, 60, 60) },
        ],
    };

    /// <summary>
    /// The trend comes from the first character of the rate, so the text must not be empty. "+4%/h"
    /// gives 1; "−3%/h" gives -1, as does any text without a leading plus. The two shares go
    /// through Filled, since filling is a method call that an initialiser cannot make.
    /// </summary>
    private static StatGauge Gauge(float x, string face, float share, float guaranteed, string rate, string multiplier) => new()
    {
        Place = Place.At(x, 150, StatGauge.Diameter, StatGauge.Diameter),
        Children = [new Icon(face, 123)],
        Components = [new Filled(share, guaranteed)],
        Rate = { Text = rate, Trend = rate[0] == '+' ? 1 : -1 },
        Multiplier = { Text = multiplier },
    };

    private static GameObject Popup() => new Box(new Gradient(Palette.Apricot, Color.Hex(0xEE7290)), 40)
    {
        Place = Place.TopLeft(880, 1206, 792, 610),
        Children =
        [
            new PopupFrame("Out of cash", PopupHost.Crying)
            {
                // With the veil off, the popup stands as one sample among the others on the sheet.
                Veil = { Active = false },
                Gap = Space.M,
                Children =
                [
                    new Label("9.85 K coins are missing. Cloud Tacos earns them in 01h 08m.", Style.Message),
                    new ActionButton(ButtonType.Action, "Fine", ButtonSize.S) { Width = 300 },
                ],
            },
        ],
    };

    /// <summary>
    /// The three cards are 292 wide and start 316 apart, which leaves 24 between them. The last
    /// ends at 960, before the speech at 998, and their lower edge at 472 stays above the note at
    /// 494.
    /// </summary>
    private static GameObject Goods() => new Box(Fills.Window, 40)
    {
        Place = Place.TopLeft(48, 1852, 1624, 630),
        Children =
        [
            Thing(36, new PictureTile("shirt", Space.L), "Clean clothes", "+40 respect", IconLabel.Owned("Yours")),
            Thing(352, new PictureTile("car", Space.L), "Tiny car", "+45 respect", Price(ButtonType.Purchase, "2.45 K"), isGolden: true),
            Thing(668, new PictureTile("home", Space.L) { IsLocked = true }, "Garage", "+90 respect", Price(ButtonType.Disabled, "9.85 K")),
            new Speech("Great news! We ran out of money, so nobody can steal it.")
            {
                Place = Place.TopLeft(998, 34, 590), TailAt = 84, Children = [new Label("The accountant", Style.PaperNote)],
            },
            new Hint("Opens with Catnet", "lock") { Place = Place.TopLeft(998, 296), TailAt = 70 },
            new SquareButton("arrow") { Place = Place.TopLeft(1404, 290, 84, 84) },
            new SquareButton("settings") { Place = Place.TopLeft(1504, 290, 84, 84) },
            Note(),
        ],
    };

    private static ActionButton Price(ButtonType kind, string price) => new(kind, price, ButtonSize.S) { Icon = "coin" };

    /// <summary>
    /// Sets the places of the picture and the foot itself and overwrites whatever the caller gave
    /// them. The foot is a plain Component because it may be a label for something owned or a
    /// button with a price.
    /// </summary>
    private static Card Thing(float x, PictureTile picture, string name, string gain, Component foot, bool isGolden = false)
    {
        picture.Place = Place.Top(18, 200, 18);
        foot.Place = Place.Bottom(28, ButtonSize.S.Height, Space.L);
        return new Card
        {
            Place = Place.TopLeft(x, 34, 292, 438),
            IsGolden = isGolden,
            Children =
            [
                picture,
                new Label(name, Style.Number) { Place = Place.Top(233, 40, 14) },
                new Label(gain, Style.Second.Centred) { Place = Place.Top(276) },
                foot,
            ],
        };
    }

    /// <summary>
    /// The text column grows into the width that the icon, the bar and the button leave over, so
    /// longer texts do not push those three out of the row.
    /// </summary>
    private static GameObject Note() => new Row
    {
        Place = Place.Top(494, 112, 36),
        Components = [new Paper { IsTaped = true }],
        Padding = (44, 0, 30, 0),
        Gap = 28,
        Children =
        [
            new Icon("shirt", 80),
            new Column
            {
                Place = Place.Grow(),
                Along = Align.Centre,
                Children =
                [
                    new Label("Buy something that is not a curtain", Style.PaperTitle),
                    new Label($"<sprite name=time> 04m 32s   <sprite name=coin> <b><color={Palette.PaperAmount}>450</color></b>",
                        Style.PaperSecond),
                ],
            },
            new Bar { Place = Place.Centre(250, 36), Share = 0.5f, Segments = 2 },
            new ActionButton(ButtonType.CollectReward, "Collect", ButtonSize.S) { Width = 250, Interactable = false },
        ],
    };

    /// <summary>
    /// Fills the gauge on its own object once it has started. That object must hold a StatGauge, or
    /// the lookup gives null and the start fails.
    /// </summary>
    private sealed class Filled(float share, float guaranteed) : Component
    {
        protected override void OnStarted()
        {
            var gauge = GameObject.Get<StatGauge>()!;
            gauge.Value.Fill(share);
            gauge.Guaranteed.Fill(guaranteed);
        }
    }
}
