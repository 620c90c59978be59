/*
 * Explains labels through three live samples, each given to DrawExample as a lambda beside the
 * text of its code. Nothing ties the two together, so a change to one must be repeated in the
 * other.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Guide;

internal sealed class LabelEntry : DocEntry
{
    /// <summary>
    /// A field, because the second sample edits it by ref and the typed text must last between
    /// draws.
    /// </summary>
    private string _testValue = "Editable Text";

    public override string GetReadOnlyName() => "Duvo Label";

    protected override void Inspect_About()
    {
        ("DuvoLabel extension creates a structure that includes text with optional: width, tooltip & GuiStyle. As arguments you can add "
            + "tooltip, width and GuiStyle. Most other duvo functions are extensions on top of this fucntions.").DuvoLabel().WriteHint();
        "SomeText.DuvoLabel(toolTip, width, stype);".DuvoLabel("tip", 310, Styles.BaldText).Nl();

        DrawExample(
            () => "label".DuvoLabel().Write(),
            "\"label\".DuvoLabel().Write();");
        DrawExample(
            () => "label".DuvoLabel("tooltip").Edit(ref _testValue),
            "\"label\".DuvoLabel(\"tooltip\").Edit(ref _testValue);");
        // exampleKey starts as "none", which isn't a key of exampleDictionary, so at first it
        // matches none of the five elements.
        DrawExample(
            () => "label".DuvoLabel("tooltip", 50, Styles.BaldText).Select(ref exampleKey, exampleDictionary),
            "\"label\".DuvoLabel(\"tooltip\", 50, Styles.BaldText).Select(ref exampleKey, exampleDictionary);");
    }
}
