using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Inspect.Guide;

internal sealed class NewLineEntry : DocEntry
{
    private readonly List<FunctionData> functions =
    [
        new("Nl", ReturnType.SameReturnType, false, "Makes sure that the next elements is drawn from a new line."),
    ];

    public override string GetReadOnlyName() => "New Line";

    protected override List<FunctionData> GetFunctions() => functions;

    protected override void Inspect_About() =>
        ("nl() is short for New Line. By default all the elements are placed in a single line.{0} Use nl() to make following elements "
            + "drawn from a new line. {0}").F(EnvironmentNl).DuvoLabel().WriteHint();
}

internal sealed class ChangesEntry : DocEntry
{
    private readonly List<FunctionData> functions =
    [
        new("ChangeTrackStart", ReturnType.ChangesTracker, false,
            "Creates a tracker that can be cast to bool with value True if any changes were made since it's creation."),
    ];

    public override string GetReadOnlyName() => "Changes";

    protected override List<FunctionData> GetFunctions() => functions;

    protected override void Inspect_About() => " . {0}  {0}".F(EnvironmentNl).DuvoLabel().WriteBig();
}

internal sealed class NestedInspectEntry : DocEntry
{
    public override string GetReadOnlyName() => "Nested Inspect";

    protected override void Inspect_About() =>
        ("Use NestedInspect when inspecting another class. This makes sure to set Dirty is the target class is a PlexoObject and requires "
            + "serialization.").DuvoLabel().WriteBig();
}

internal sealed class CollectionEntry : DocEntry
{
    public override string GetReadOnlyName() => "Collection";

    protected override void Inspect_About() => "edit_List, edit_Dictionary".DuvoLabel().Nl();
}

internal sealed class ReturnTypesEntry : DocEntry
{
    public override string GetReadOnlyName() => "Return Types";

    protected override void Inspect_About() => "edit_List, edit_Dictionary".DuvoLabel().Nl();
}
