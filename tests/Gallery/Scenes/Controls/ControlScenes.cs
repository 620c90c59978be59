/*
 * Shows buttons, a window, a popup and text in forms that are hard to reach in play. The scenes
 * build their controls directly, without a game behind them, and helpers make the repeated rows
 * and samples. Buttons get their states from Posed and foldouts open through Folds, while the
 * steps of the window and popup scenes work on what Build has already shown, each from the state
 * the last one left.
 */
namespace Gallery.Scenes.Controls;

/// <summary>All kinds of buttons in every state: normal, hovered, pressed and disabled.</summary>
internal sealed class ButtonStatesScene : Scene
{
    /// <summary>
    /// Kinds are taken in the order of the enum and stop before Card, so a kind added ahead of Card
    /// gets a row without a change here. The rows after them add other sizes, a long text and other
    /// pressable controls.
    /// </summary>
    protected override void Build() => Show(new Column
    {
        Components = [new Box(Fills.Window)],
        Padding = Space.XL,
        Gap = 20,
        Children =
        [
            .. Enum.GetValues<ButtonType>().Where(kind => kind < ButtonType.Card)
                .Select(kind => States(() => new ActionButton(kind, "2.45 K", ButtonSize.S) { Icon = "coin", Width = 228 })),
            States(() => new ActionButton(ButtonType.Action, "Small", ButtonSize.XS) { Width = 228 }),
            States(() => new ActionButton(ButtonType.Action, "Belohnung abholen") { Width = 228 }),
            States(() => new TileButton("career", "Career", ButtonType.Action)),
            States(() => new TileButton("booster", "Ver\u00ADstär\u00ADkungen", isSmall: true)),
            States(() => new KeyButton { Place = Place.Centre(160, 84), Children = [new Label("A card", Style.Strong.Centred)] }),
            States(() => new SquareButton("settings", SquareButton.Small)),
            States(() => new Switch { IsOn = true }),
        ],
    });

    /// <summary>
    /// Takes a function and not a finished button because every state needs a button of its own:
    /// Posed changes the control it sits on, and the four or more columns of a row are separate
    /// objects. One column is made for each value of PressState, equally wide since they all grow.
    /// </summary>
    private static GameObject States(Func<Pressable> make) => new Row
    {
        Gap = Space.M,
        Children =
        [
            .. Enum.GetValues<PressState>().Select(state => new GameObject($"{state}")
            {
                Place = Place.Grow(), Components = [new Pile()], Children = [make().GameObject.Add(new Posed(state))],
            }),
        ],
    };
}

/// <summary>A full-screen window with tabs, foldouts and a list that scrolls.</summary>
internal sealed class WindowFrameScene : Scene
{
    /// <summary>
    /// World.Tap looks for names, not for the words on the control: "Language" is the header's name
    /// and "Third" that of the tab labelled Deals. The drag comes last, when the unfolded rows have
    /// made the list longer.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        new("unfolded", () => World.Tap("Language")),
        new("scrolled", () =>
        {
            World.Tap("Third");
            World.Drag(new Vector2(540, 300), new Vector2(540, 700));
        }),
    ];

    protected override void Build() => Show(new WindowFrame("Settings")
    {
        Children =
        [
            new Tabs(new Tab("Health", "health"), new Tab("Happiness", "happiness"), new Tab("Deals") { Name = "Third" })
            {
                Children = [new ScrollList { Children = [Sounds(), Language(), Facts(), .. Enumerable.Range(1, 6).Select(Goal)] }],
            },
            new ActionButton(ButtonType.Ad, "New goals", ButtonSize.L) { Icon = "ad" },
        ],
    });

    private static GameObject Sounds() => Folds.Of(
        new FoldoutHeader("speaker", "Peace and quiet") { IsOpen = true },
        new ListRow("bell", "Notifications") { Children = [new Switch()] },
        new ListRow("note", "Music") { Children = [new Switch { IsOn = true }] });

    /// <summary>
    /// The header is not set to open, so the two languages stay hidden until the first step taps
    /// it.
    /// </summary>
    private static GameObject Language() => Folds.Of(
        new FoldoutHeader("language", "Language") { Name = "Language" },
        new ListRow("flag_en", "English"),
        new ListRow("flag_ru", "Русский"));

    private static GameObject Facts() => new Row
    {
        Gap = Space.M,
        Children =
        [
            new Fact("coin", "You earn", Palette.Money) { Value = { Text = "8.64 K/h" } },
            new Fact("time", "Rich again in") { Value = { Text = "01h 08m" } },
        ],
    };

    /// <summary>
    /// Takes 1 to 6. The division uses 6f so that it keeps its fraction: goal 3 fills half the bar
    /// and reads "3/6", while whole numbers would leave the bar empty up to goal 5.
    /// </summary>
    private static GameObject Goal(int number) => new Row
    {
        Components = [new Card(Fills.DarkCard)],
        Padding = Space.L,
        Gap = Space.L,
        Children =
        [
            new PortraitFrame(104) { Children = [new Image("portraits/people/kofi")] },
            new Column
            {
                Place = Place.Grow(),
                Gap = Space.S,
                Along = Align.Centre,
                Children =
                [
                    new Label("Find the left sock", Style.CardTitle.Left),
                    new Bar { Share = number / 6f, ProgressText = { Text = $"{number}/6" } },
                ],
            },
            new Countdown { Label = { Text = "12m 10s" } },
        ],
    };
}

/// <summary>A popup with a long title, also during its opening animation.</summary>
internal sealed class PopupFrameScene : Scene
{
    /// <summary>
    /// Kept in a field because Build shows it and the steps then change the same popup, whose host,
    /// title and close button can be replaced while it is on screen.
    /// </summary>
    private readonly PopupFrame _popup = new("Wirklich noch einmal ganz von vorne anfangen?", PopupHost.Careful, PopupFrame.Medium)
    {
        Backdrop = new Rays { Place = Place.Square(1500) },
        Children =
        [
            new Label("Money, job and trolley will be gone. Your charm cannot be deleted.", Style.Message),
            new Row
            {
                Gap = Space.L,
                Children =
                [
                    new ActionButton(ButtonType.Quiet, "Start over") { Icon = "fail", Place = Place.Grow() },
                    new ActionButton(ButtonType.Action, "Keep it") { Place = Place.Grow() },
                ],
            },
        ],
    };

    /// <summary>
    /// The short 0.2 seconds are there to catch the popup while it is still appearing. The last
    /// step tries it without host, title words and close button, after the doctor step has set the
    /// first two.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        new("coming", _popup.Appear, Seconds: 0.2),
        new("doctor", () =>
        {
            _popup.Host = PopupHost.SleepDoctor;
            _popup.TitleWords = "Sleep on it";
        }),
        new("bare", () =>
        {
            _popup.Host = null;
            _popup.TitleWords = "";
            _popup.HasClose = false;
        }),
    ];

    protected override void Build() => Show(new Image("scenes/loading") { Fit = ImageFit.Cover }, _popup);
}

/// <summary>Text styles, tags in texts, and texts that are too long for their place.</summary>
internal sealed class TextScene : Scene
{
    /// <summary>
    /// The escapes are soft hyphens, which stay unseen unless the line breaks there, so they mark
    /// where the word may be split.
    /// </summary>
    private const string LongWord = "Kraft\u00ADfahr\u00ADzeug\u00ADhaft\u00ADpflicht";

    /// <summary>
    /// The markup samples cover nested tags, tags that do not match or are unknown, a bare "&lt;",
    /// and a label that shows its tags as text. The long word is then repeated at 700, 520, 400 and
    /// 260, to show how it fits into less and less room. The no-break space keeps "1.28" and "K" on
    /// one line.
    /// </summary>
    protected override void Build() => Show(new Column
    {
        Components = [new Box(Fills.Window)],
        Padding = Space.XL,
        Gap = Space.L,
        Children =
        [
            new Label("Level 5", Style.Giant),
            new Label("<sprite name=coin> 1.28 K", Style.Prize.In(Palette.Money)),
            new Label("Start with Nothing, Начни с нуля", Style.WindowTitle),
            new Label("AVATAR Tokyo: kerned, spaced and rimmed", Style.Tiny),
            new Label("<b>Bold, <i>slanted, <s>struck</s></i></b>, <uppercase>loud</uppercase>, <size=48>large</size>, " +
                      "<color=#00FF89>green <color=yellow>and yellow</color> again</color>, <font=\"fat\">fat</font>.", Style.Body),
            new Label("Broken tags show: <color=plaid>, </b>, 3 < 4 and <wink>.", Style.Body),
            new Label("<color=red>A name reads no tags</color>", Style.Second) { ReadsTags = false },
            new Label("<color=#FFDD00>Half</color> faded <sprite name=star>", Style.Heading) { Alpha = 0.5f },
            .. new[] { 700f, 520, 400, 260 }.Select(width => Sample(LongWord, Style.Heading, width)),
            Sample($"Die {LongWord}\u00ADversicherung kostet 1.28\u00A0K im Monat.", Style.Body, 420),
            Sample("Justice for the trolley, which carried everything and never once complained about it.", Style.Note.Right, 520),
        ],
    });

    /// <summary>
    /// The well takes the given width, so the edge that the text has to respect can be seen.
    /// </summary>
    private static GameObject Sample(string text, TextStyle style, float width) =>
        new Pile { Place = Place.Centre(width), Components = [new Well()], Children = [new Label(text, style)] };
}
