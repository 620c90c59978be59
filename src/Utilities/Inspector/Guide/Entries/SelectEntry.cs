namespace Tarnwick.Inspect.Guide;

internal sealed class SelectEntry : DocEntry
{
    private readonly List<FunctionData> functions =
    [
        new("Select", ReturnType.Changes, true, "Allow to select an element from a collection of elements.",
            new("ref T value", "The value to change."),
            new(" List<T> collection", "The collection to select value from.")),
        new("Select_Index", ReturnType.Changes, true,
            "Allow to change index of an element the reflects an element from the collection.",
            new("ref int value", "The index to change."),
            new(" List<T> collection", "The collection to select value from.")),
    ];

    public override string GetReadOnlyName() => "Select";

    protected override List<FunctionData> GetFunctions() => functions;

    protected override void Inspect_About()
    {
        "Index".DuvoLabel(50).Edit(ref exampleIndex).Nl();
        "Select Index".DuvoLabel(90).Select_Index(ref exampleIndex, exampleList).Nl();
        "Key".DuvoLabel(50).Edit(ref exampleKey).Nl();
        "Select Key from Dictionary".DuvoLabel(110).Select(ref exampleKey, exampleDictionary).Nl();
    }
}
