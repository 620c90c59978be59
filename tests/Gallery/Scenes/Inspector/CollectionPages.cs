using static Tarnwick.Inspect.duvo;

namespace Gallery.Scenes.Inspector;

/// <summary>A long list, of which one section shows at a time.</summary>
internal sealed class InspectorListScene : InspectorScene
{
    private readonly CollectionInspectorMeta _meta = new("Employees", showCopyPasteOptions: true);
    private readonly List<Employee> _employees =
        [.. Enumerable.Range(1, 100).Select(number => new Employee { NameForInspector = $"Employee {number}", Salary = 900 + number })];

    public InspectorListScene() => _employees[3].Salary = 0;

    protected override IEnumerable<Step> Steps =>
    [
        new Step("go on to the next section", () => World.TapGui("To next elements of the list. ")),
        new Step("search", () =>
        {
            World.TapGui("Serch Employees");
            World.Type("7$");
        }),
        new Step("enter an element", () =>
        {
            World.TapGui("Hide Serch Employees");
            World.TapGui("Inspect element");
        }),
        new Step("organise and select all", () =>
        {
            World.TapGui("Return to collection Employees->Employee 10 [100]");
            World.TapGui("Organize collection elements");
            World.TapGui("Select All");
        }),
        new Step("add an element", () =>
        {
            World.TapGui("Finish moving");
            World.TapGui("Add New element to a list");
        }),
    ];

    public override void Inspect() => _meta.Edit_List(_employees);

    private sealed class Employee : IDUVO, IGotName, INeedAttention
    {
        public int Salary;

        public string NameForInspector { get; set; } = "";

        public string? NeedAttention() => Salary > 0 ? null : "works for nothing";

        public void Inspect() => "Salary".DuvoLabel(90).Edit(ref Salary).Nl();
    }
}
