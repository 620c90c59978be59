/*
 * Shows the inspector's controls in three scenes: buttons, switches and texts, then editors for
 * many kinds of value, then dropdowns and tabs. Each scene keeps its values in private fields and
 * passes them by ref to the controls in Inspect, so that a change made in one draw is there for
 * the next. The steps find a control by the text drawn on it. A label or starting value that a
 * step names therefore has to change together with that step.
 */
using static Tarnwick.Inspect.duvo;

namespace Gallery.Scenes.Inspector;

/// <summary>Texts, buttons and switches.</summary>
internal sealed class InspectorButtonsScene : InspectorScene
{
    private bool _sound = true;
    private bool _music;
    private bool _cheats = true;
    private bool _offline;
    /// <summary>
    /// An int rather than a bool, because ToggleInt takes its switch state by ref as a number.
    /// </summary>
    private int _count = 1;

    protected override IEnumerable<Step> Steps =>
    [
        new Step("ask before deleting", () => World.TapGui("Delete the save")),
    ];

    public override void Inspect()
    {
        "Buttons".DuvoLabel(Styles.HeaderText).Nl();
        "Save now".DuvoLabel().Click();
        "Load".DuvoLabel().ClickUnFocus().Nl();
        "Delete the save".DuvoLabel("This cannot be undone. Delete it?").ClickConfirm("delete save").Nl();
        // None of the icon calls ends its line, so the icons and the picture share one row with
        // the colour, whose Nl closes it.
        PageIcon.Add.Click();
        PageIcon.Copy.Click();
        PageIcon.Paste.Click();
        PageIcon.Refresh.Click();
        PageIcon.Delete.Click();
        PageIcon.Warning.Draw("Only a picture", defaultButtonSize);
        new Color(0.95f, 0.5f, 0.3f).Click().Nl();
        "A label that can be clicked".DuvoLabel().ClickLabel().Nl();
        "The manual".DuvoLabel().ClickLink("https://example.org/").Nl();
        Line();

        "Switches".DuvoLabel(Styles.HeaderText).Nl();
        "Sound".DuvoLabel(90).Toggle(ref _sound).Nl();
        "Music".DuvoLabel(90).Toggle(ref _music).Nl();
        "Count".DuvoLabel(90).ToggleInt(ref _count).Nl();
        "Cheats".DuvoLabel().ToggleIcon(ref _cheats).Nl();
        "Offline income".DuvoLabel().ToggleIcon(ref _offline).Nl();
        Line();

        "Texts".DuvoLabel(Styles.HeaderText).Nl();
        "A plain text, with its width left to itself".DuvoLabel().Nl();
        "A hint is small and says what a button does.".DuvoLabel().WriteHint();
        "A warning cannot be missed.".DuvoLabel().WriteWarning();
        "A big text wraps over as many lines as it needs, which is how longer explanations are written here.".DuvoLabel().WriteBig();
        "Loading".DuvoLabel().DrawProgressBar(0.456f).Nl();
        "To copy".DuvoLabel(90).Write_ForCopy("7f3a-22c1", showCopyButton: true).Nl();
    }
}

/// <summary>Fields and sliders for every kind of value.</summary>
internal sealed class InspectorValuesScene : InspectorScene
{
    private string _name = "Ann";
    private string _notes = "Two lines\nof notes";
    /// <summary>
    /// The step "type a number" finds this field by its drawn value, "12", so the two have to
    /// agree.
    /// </summary>
    private int _level = 12;
    private int _lives = 3;
    private double _money = 1250.5;
    private float _volume = 0.6f;
    private int _speed = 4;
    private int _from = 2;
    private int _to = 8;
    private Vector3 _position = new(1, 2.5f, -3);
    private Vector2 _anchor = new(0.25f, 0.75f);
    private Vector2 _pivot = new(0.5f, 0.125f);
    private Rect _area = new(0, 0, 1080, 1920);
    private Color _colour = new(0.2f, 0.75f, 0.7f);

    /// <summary>
    /// The typed text "1.5 apples" is no whole number, so this step shows how the int field behind
    /// Level deals with input that it cannot hold as typed.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        new Step("open the colour", () => World.TapGui(">Colour [Show]")),
        new Step("type a number", () =>
        {
            World.TapGui("12");
            World.Type("1.5 apples");
        }),
    ];

    public override void Inspect()
    {
        "Name".DuvoLabel(90).Edit(ref _name).Nl();
        "Level".DuvoLabel(90).Edit(ref _level).Nl();
        "Lives".DuvoLabel(90).Edit_WithButtons(ref _lives).Nl();
        "Money".DuvoLabel(90).EditDelayed(ref _money).Nl();
        "Range".DuvoLabel(90).Edit_Range(ref _from, ref _to).Nl();
        "Volume".DuvoLabel().Edit(ref _volume, 0, 1).Nl();
        "Speed".DuvoLabel().Edit(ref _speed, 0, 10).Nl();
        "Position".DuvoLabel().Edit(ref _position).Nl();
        "Area".DuvoLabel(90).Edit(ref _area).Nl();
        "Anchor".DuvoLabel().Edit_01(ref _anchor).Nl();
        "Pivot".DuvoLabel().Edit(ref _pivot, 0, 1).Nl();
        "Colour".DuvoLabel().Edit(ref _colour).Nl();
        "Notes".DuvoLabel().EditBig(ref _notes, 60).Nl();

        "A long row".DuvoLabel(90).Edit(ref _name);
        "Rename".DuvoLabel().Click();
        "Remove from the list".DuvoLabel().Click();
        // Still on the row begun by "A long row", which ends with the delete icon's Nl. That row
        // edits _name as well, so a name typed there also appears in the first row.
        PageIcon.Copy.Click();
        PageIcon.Delete.Click().Nl();
    }
}

/// <summary>Dropdowns and tabs.</summary>
internal sealed class InspectorChoicesScene : InspectorScene
{
    /// <summary>
    /// Kept in a field because the chosen tab has to outlast a single Inspect call.
    /// </summary>
    private readonly TabContext _tabs = new();
    private readonly List<string> _cities = ["Berlin", "Lisbon", "London", "Madrid", "Moscow", "Oslo", "Paris", "Rome", "Vienna", "Warsaw"];
    private BoosterType _booster = BoosterType.MoneyIncomeMult;
    /// <summary>
    /// Has to be one of _cities, since the dropdown is drawn with allowInsert off. The first step
    /// also looks for this name in "&gt;Oslo [Show]".
    /// </summary>
    private string _city = "Oslo";
    /// <summary>
    /// A power of two between 1 and 64, the limits given to SelectPow2.
    /// </summary>
    private int _size = 8;

    protected override IEnumerable<Step> Steps =>
    [
        new Step("open the cities", () => World.TapGui(">Oslo [Show]")),
        new Step("choose another tab", () => World.TapGui("Shop")),
    ];

    public override void Inspect()
    {
        // AddTab gets no reference to _tabs, so the tabs have to be added while this context is
        // open.
        using (_tabs.StartContext())
        {
            // The contents are passed as a delegate, which leaves it to AddTab whether they are
            // drawn.
            AddTab("Player", InspectPlayer);
            AddTab("Shop", () => "Nothing for sale today".DuvoLabel().Nl());
            AddTab("Stories", () => "No stories yet".DuvoLabel().Nl());
        }
    }

    private void InspectPlayer()
    {
        "Booster".DuvoLabel(90).Edit_Enum(ref _booster).Nl();
        "City".DuvoLabel(90).Select(ref _city, _cities, allowInsert: false).Nl();
        "Size".DuvoLabel(90).SelectPow2(ref _size, 1, 64).Nl();
    }
}
