namespace Gallery.Scenes.Gui;

using Gui = Engine.Gui.Gui;

/// <summary>Every control of the immediate-mode GUI, on a page and in a window.</summary>
internal sealed class GuiControlsScene : Scene
{
    private const string Lines = """
        A text area takes any length.
        It wraps long lines where a word ends, and it scrolls.

        <b>Tags</b> stay as they are: <- ->
        """;

    private static readonly string[] Tabs = ["Money", "People", "Weather"];

    private readonly string[] _names = ["Ada Lovelace", "Грета Тунберг", "A name that is too long for its field, or so I hope"];
    private readonly bool[] _switches = [true, false];
    private float _speed = 0.4f, _volume = 11;
    private string _notes = Lines;
    private int _tab = 1;
    private Vector2 _scroll;
    private Rect _window = new(240, 520, 190, 150);

    protected override IEnumerable<Step> Steps =>
    [
        new("type into a field", () =>
        {
            World.TapGui(_names[0]);
            World.Type("Ада");
        }),
        new("select in the text", () =>
        {
            var area = World.FindGui(_notes).CanvasRect;
            World.Drag(area.Centre, area.Min + new Vector2(80, 150));
        }),
        new("scroll", () => World.TapGui("Row 30")),
        new("move the window", () => World.Drag(World.FindGui("Window").CanvasRect.Centre, new Vector2(300, 1500))),
    ];

    protected override void Build() => Show(new Image("rooms/sky"), new GuiPage(Draw));

    private static void Caption(string text) => Gui.Label(text, Gui.Width(90));

    private void Draw()
    {
        Gui.Scale = 2.5f;
        Gui.BeginArea(new Rect(0, 0, 432, 768), Gui.Skin.Area);
        _scroll = Gui.BeginScrollView(_scroll);
        DrawButtons();
        DrawFields();
        for (var i = 1; i <= 30; i++) Gui.Button($"Row {i}");
        Gui.EndScrollView();
        Gui.Label($"Tooltip: {Gui.Tooltip}", Gui.Skin.Label with { FontSize = 11, TextColor = Color.Hex(0xC0C064) });
        Gui.EndArea();
        _window = Gui.Window(0, _window, DrawWindow, "Window");
    }

    private void DrawButtons()
    {
        _tab = Gui.Toolbar(_tab, Tabs);
        Gui.BeginHorizontal();
        Gui.Button("Button");
        Gui.Button(new GuiContent(Sprite.Get("icons/coin"), "A picture with a tooltip"), Gui.MaxHeight(26));
        Gui.Button(new GuiContent("Both", Sprite.Get("icons/crystal")));
        Gui.BackgroundColor = Color.Clear;
        Gui.Button("No ground");
        Gui.BackgroundColor = new Color(1, 0.7f, 0.7f);
        Gui.Button("Tinted");
        Gui.BackgroundColor = Color.White;
        Gui.FlexibleSpace();
        Gui.Picture(Sprite.Get("icons/happiness"), Gui.Height(26));
        Gui.EndHorizontal();

        Gui.BeginHorizontal();
        _switches[0] = Gui.Toggle(_switches[0], "On");
        _switches[1] = Gui.Toggle(_switches[1], "Off");
        _switches[1] = Gui.Toggle(_switches[1]);
        Gui.Box("A box");
        Gui.Space(20);
        Gui.Label("after some room");
        Gui.EndHorizontal();
    }

    private void DrawFields()
    {
        for (var i = 0; i < _names.Length; i++)
        {
            Gui.BeginHorizontal();
            Caption($"Name {i + 1}");
            _names[i] = Gui.TextField(_names[i], Gui.MaxWidth(250));
            Gui.Button(i == 1 ? "A longer button beside it" : "+");
            Gui.EndHorizontal();
        }

        Gui.BeginHorizontal();
        Caption("Speed");
        _speed = Gui.HorizontalSlider(_speed, 0, 1);
        Gui.Label($"{_speed:F2}", Gui.Width(36));
        Gui.EndHorizontal();
        Gui.BeginHorizontal();
        Caption("A caption of two lines");
        _volume = Gui.HorizontalSlider(_volume, 0, 11, Gui.MaxWidth(120));
        Gui.EndHorizontal();
        _notes = Gui.TextArea(_notes, Gui.MaxHeight(100));
        Gui.Label("A label wraps when its text is too long for the page, and it <b>shows tags</b> letter for letter,");
        Gui.Label("unless its style <color=#35D0BE>reads</color> <b>them</b>; <i>then</i> they <size=50>work</size>.",
            Gui.Skin.Label with { ReadsTags = true });
        Gui.Label("Another style clips what is too long for its room, as this text is by far and away",
            Gui.Skin.Label with { Wraps = false, Clips = true, IsItalic = true });
    }

    private void DrawWindow()
    {
        Gui.Label("It can be dragged by its title.");
        Gui.Button("Close");
        Gui.DragWindow(new Rect(0, 0, 190, 30));
    }
}
