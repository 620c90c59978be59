using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Guide;

internal sealed class WriteEntry : DocEntry
{
    private readonly List<FunctionData> functions =
    [
        new("Write", ReturnType.TextToken, true, "Writes the provided text."),
        new("WriteBig", ReturnType.TextToken, true,
            "Writes the provided text but wraps it and extends the element size to fit all all of the text."),
    ];

    protected override List<string> Keywords { get; } = ["write", "writeBig", "text", "label", "string", "draw"];

    public override string GetReadOnlyName() => "Write";

    protected override List<FunctionData> GetFunctions() => functions;

    protected override void Inspect_About()
    {
        "Label Example 1".DuvoLabel(120).Write();
        "Label Example 2".DuvoLabel().Click().OnChanged(() => Log.Info("Click!"));
        Nl();
        "Label Example 3".DuvoLabel().Write();
        new CodeStringBuilder()
            .AppendLine("\"Label Example 1\".DuvoLabel(120).Write();")
            .AppendLine("\"Label Example 2\".DuvoLabel().Click().OnChanged(() => Log.Info(\"Click!\"));")
            .AppendLine("Nl();")
            .AppendLine("\"Label Example 3\".DuvoLabel().Write();")
            .DrawExample();

        Line();
        "Label Example 2".DuvoLabel("description text", 90, Styles.BaldText).Write().Nl();
        new CodeStringBuilder()
            .AppendLine("\"Label Example 2\".DuvoLabel(\"description text\", 90, Styles.BaldText).Write().Nl();")
            .DrawExample();

        Line();
        "Handling Long Text".DuvoLabel(Styles.HeaderText).Nl();
        "Line 1 write {0}Line 2 write {0}Line 3 write {0}".F(EnvironmentNl).DuvoLabel().Write().Nl();
        "WriteBig".DuvoLabel(Styles.BaldText).Nl();
        "Line 1 writeBig {0}Line 2 writeBig {0}Line 3 writeBig {0}".F(EnvironmentNl).DuvoLabel().WriteBig();
    }
}
