/*
 * Explains buttons and clickable texts. Inspect_About runs a live button and prints matching code
 * under it, while the descriptions in functions go to the base class, which lists and searches
 * them. The printed code is a set of strings, so it has to be changed together with the button.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Guide;

internal sealed class ClickEntry : DocEntry
{
    private readonly List<FunctionData> functions =
    [
        new("Click", ReturnType.Click, true, "Creates a button with a text. Returns True if button was clicked."),
        new("ClickConfirm", ReturnType.Click, true, "Creates a button with a pext. Asks for confirmation before returning True.",
            new("confirmationTag",
                "A unique tag for the button. It should be consistent for the same button and not duplicated between buttons."),
            new("toolTip",
                "A tooltip to provide more information. Will be displayed after button is clicked but not yet confirmed.", Optional: true)),
        new("ClickLabel", ReturnType.Click, true,
            "Creates a button that looks like a text with special formating. Will use duvo.Style if provided with DuvoLabel."),
        new("ClickUnFocus", ReturnType.Click, true,
            "After click unfocuses any UI element. Use this when UI or editable data is expected to change after the click. For example, a "
            + "Reset buton that sets default values on all the fields."),
    ];

    /// <summary>
    /// The initializer creates one list per entry, whereas an expression body would build a new one
    /// on each read.
    /// </summary>
    protected override List<string> Keywords { get; } = ["Click", "Function", "Action"];

    public override string GetReadOnlyName() => "Click";

    protected override List<FunctionData> GetFunctions() => functions;

    protected override void Inspect_About()
    {
        if ("Button".DuvoLabel().Click())
        {
            Log.Info("Clicking");
        }

        // In writes the opening brace and indents, and Out steps back and writes the closing one,
        // so the Log line comes out one tab deep.
        new CodeStringBuilder()
            .AppendLine("if (\"Button\".DuvoLabel().Click())").In()
            .AppendLine("Log.Info(\"Clicking\");")
            .Out()
            .DrawExample();
        Nl();
    }
}
