/*
 * Demonstrates two ways to open and close sections, foldouts and entering, and prints the code for
 * the second. The foldouts share _foldedOutIndex and the entered sections share _enteredIndex, so
 * the two groups don't affect each other. Both loop over Elements and show their content through
 * WriteStuff. The printed code is generated from Elements as well, so a new element turns up in
 * all three places.
 */
using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Guide;

internal sealed class EnterEntry : DocEntry
{
    private static readonly string[] Elements = ["A", "B", "C"];

    private readonly List<FunctionData> functions =
    [
        new("IsEntered", ReturnType.State, true,
            "A button & A clickable text. Element is hiddent if another element from this context is entered/foldedOut and returns False.",
            new Parameter("bool showLabelIfTrue",
                "If element is entered, it's label will be hidden. Useful when entered data group also writes a title.", Optional: true)),
    ];

    private readonly EnterExitContext _enteredIndex = new();
    /// <summary>
    /// The foldouts are numbered from 0, so -1 matches none of them and all start closed.
    /// </summary>
    private int _foldedOutIndex = -1;

    protected override List<string> Keywords { get; } =
        ["context", "entered", "exited", "folded", "hide", "isEntered", "menu", "sections"];

    public override string GetReadOnlyName() => "Enter";

    protected override List<FunctionData> GetFunctions() => functions;

    protected override void Inspect_About()
    {
        ("EnterExitContext helps to create a menu. Replaces traditional FoldOut. Create context where Enter/Exit elements will be mutually "
            + "exclusive.").DuvoLabel().WriteBig();

        "Using Foldouts".DuvoLabel(Styles.ListLabel).Nl();
        for (var i = 0; i < Elements.Length; i++)
            if ($"Element {Elements[i]}".DuvoLabel().IsFoldout(ref _foldedOutIndex, i).Nl()) WriteStuff(Elements[i]);

        "Using Enter".DuvoLabel(Styles.ListLabel).Nl();
        // The block ends the context before the sample is drawn, so it covers just these three
        // sections.
        using (_enteredIndex.StartContext())
        {
            foreach (var element in Elements)
                if ($"Element {element}".DuvoLabel().IsEntered().Nl()) WriteStuff(element);
        }

        var code = new CodeStringBuilder()
            .AppendLine("private readonly EnterExitContext _enteredIndex = new();")
            .AppendLine()
            .AppendLine("// In Inspect()")
            .AppendLine()
            .AppendLine("using (_enteredIndex.StartContext())").In();
        // Runs between In and Out, so each of the three lines lands one tab deep inside the braces
        // of the sample.
        foreach (var element in Elements)
            code.AppendLine($"if (\"{element}\".DuvoLabel().IsEntered().Nl()) \"Some text\".DuvoLabel().Nl();");
        code.Out().DrawExample();
    }

    private static void WriteStuff(string element)
    {
        using (Indent()) $"Some stuff {element}".DuvoLabel().Nl();
    }
}
