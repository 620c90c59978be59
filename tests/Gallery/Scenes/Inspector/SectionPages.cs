/*
 * Draws three developer pages: sections that open in place of each other, the named styles, and
 * the icons. Inspect builds a page anew from the scene's fields, so whatever is open or switched
 * on has to be kept in those fields. The steps of the styles scene depend on their order, because
 * the first one swaps the list for the styles' own page, where the later ones tap.
 */
using static Tarnwick.Inspect.duvo;

namespace Gallery.Scenes.Inspector;

using Gui = Engine.Gui.Gui;

/// <summary>Sections that open in place of each other, with pages of other objects in them.</summary>
internal sealed class InspectorSectionsScene : InspectorScene
{
    /// <summary>
    /// Remembers which section is entered, and so has to live longer than one Inspect call.
    /// </summary>
    private readonly EnterExitContext _sections = new();
    private readonly Garage _garage = new();
    private bool _debug;

    protected override IEnumerable<Step> Steps =>
    [
        new Step("enter the garage", () => World.TapGui("Garage")),
    ];

    public override void Inspect()
    {
        // The section calls get no reference to _sections, so they have to stay inside this
        // context to be treated as one group.
        using (_sections.StartContext())
        {
            // Nl hands on the result of IsEntered: the line ends in either case, and the contents
            // follow if the section is open.
            if ("Player".DuvoLabel().IsEntered().Nl()) "Ann, level 12".DuvoLabel().Nl();
            "Garage".DuvoLabel().Enter_Inspect(_garage).Nl();
            "Missing".DuvoLabel().Enter_Inspect(null).Nl();
            "Debug tools".DuvoLabel().Toggle_Enter(ref _debug).Nl();
        }
    }

    private sealed class Garage : IDUVO, INeedAttention
    {
        private int _cars = 2;

        /// <summary>
        /// Gives a text on each call, so the garage counts as an object with a problem whatever
        /// _cars holds.
        /// </summary>
        public string NeedAttention() => "One car has no wheels.";

        public void Inspect()
        {
            "Cars".DuvoLabel(90).Edit(ref _cars).Nl();
            if ("Wheels".DuvoLabel().IsFoldout().Nl()) "Seven in all".DuvoLabel().Nl();
        }
    }
}

/// <summary>The 17 named styles.</summary>
internal sealed class InspectorStylesScene : InspectorScene
{
    /// <summary>
    /// Set by the first step and not set back in this scene, so the list of samples is gone from
    /// then on.
    /// </summary>
    private bool _showsPage;

    protected override IEnumerable<Step> Steps =>
    [
        new Step("the page of the styles", () => _showsPage = true),
        new Step("enter the hints", () => World.TapGui("Hint Text")),
        new Step("open their padding", () => World.TapGui(">Padding [Show]")),
    ];

    public override void Inspect()
    {
        if (_showsPage)
        {
            // Takes over the whole page. The return keeps the samples from being drawn below it.
            Styles.Inspect();
            return;
        }

        Text("Clickable text", Styles.ClickableText);
        Text("Scalable blue text", Styles.ScalableBlueText(14));
        Text("Toggle label, off", Styles.ToggleLabel_Off);
        Text("Toggle label, on", Styles.ToggleLabel_On);
        Text("List label", Styles.ListLabel);
        Text("Enter label", Styles.EnterLabel);
        Text("Exit label", Styles.ExitLabel);
        Text("Folded-out label", Styles.FoldedOutLabel);
        Text("Header text", Styles.HeaderText);
        Text("Bald text", Styles.BaldText);
        Text("Clipping text", Styles.ClippingText);
        Text("Overflow text", Styles.OverflowText);
        Text("Hint text", Styles.HintText);
        Text("Warning text", Styles.WarningText);
        // These two styles are shown on buttons, so they go to Gui.Button with their Current style
        // instead of through Text, which draws labels.
        Gui.Button("Image button", Styles.ImageButton.Current);
        Gui.Button("Toggle button", Styles.ToggleButton.Current);
        Line();
    }

    private static void Text(string text, DuvoGuiStyle style) => text.DuvoLabel(style).Nl();
}

/// <summary>All icons.</summary>
internal sealed class InspectorIconsScene : InspectorScene
{
    private const int InLine = 7;

    public override void Inspect()
    {
        foreach (var icon in Enum.GetValues<PageIcon>())
        {
            icon.Click(30);
            // Ends the row after the icons with the values 6, 13, 20 and so on, as 13 % 7 is 6.
            // Rows hold seven icons as long as the enum's values run from 0 without gaps.
            if ((int)icon % InLine == InLine - 1) Nl();
        }
    }
}
