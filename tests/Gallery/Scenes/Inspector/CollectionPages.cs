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
        new Step("leave it", () => World.TapGui("Return to collection Employees->Employee 10 [100]")),
        new Step("organise and select all", () =>
        {
            World.TapGui("Organize collection elements");
            World.TapGui("Select All");
        }),
        new Step("copy them", () => World.TapGui("Copy selected elements")),
        new Step("add an element", () =>
        {
            World.TapGui("Finish moving");
            World.TapGui("Add New element to a list");
        }),
    ];

    public override void Inspect() => _meta.Edit_List(_employees);

    [Serializable]
    private sealed class Employee : IDUVO, IGotName, INeedAttention
    {
        public int Salary;

        public string NameForInspector { get; set; } = "";

        public string? NeedAttention() => Salary > 0 ? null : "works for nothing";

        public void Inspect() => "Salary".DuvoLabel(90).Edit(ref Salary).Nl();
    }
}

/// <summary>A list whose elements are of several classes.</summary>
internal sealed class InspectorClassesScene : InspectorScene
{
    private readonly CollectionInspectorMeta _meta = new("Shapes");
    private readonly List<Shape> _shapes = [new Circle { NameForInspector = "Sun" }, new Square { NameForInspector = "Window" }];

    protected override IEnumerable<Step> Steps =>
    [
        new Step("choose a class", () => World.TapGui("Instantiate Class Options")),
        new Step("add one", () =>
        {
            World.TapGui("Name");
            World.Type("Moon");
            World.TapGui("Create");
        }),
        new Step("change a class", () =>
        {
            World.TapGui("Organize collection elements");
            World.TapGui(">Circle [Show]");
        }),
    ];

    public override void Inspect() => _meta.Edit_List(_shapes);

    [DerivedList(typeof(Circle), typeof(Square))]
    private abstract class Shape : IGotName
    {
        public string NameForInspector { get; set; } = "";
    }

    private sealed class Circle : Shape;

    private sealed class Square : Shape;
}

/// <summary>A dictionary of prices and one of named objects.</summary>
internal sealed class InspectorDictionaryScene : InspectorScene
{
    private readonly Dictionary<string, int> _prices = new() { ["Bread"] = 3, ["Milk"] = 2, ["Coffee"] = 9 };
    private readonly Dictionary<int, string> _floors = new() { [0] = "Entrance", [1] = "Canteen", [2] = "Offices" };
    private readonly Dictionary<string, Shop> _shops = new() { ["Bakery"] = new("Bakery"), ["Dairy"] = new("Cheese and more") };

    protected override IEnumerable<Step> Steps =>
    [
        new Step("rename an entry", () =>
        {
            World.TapGui("Milk");
            World.Type("Oat milk");
            World.Press(Key.Enter);
        }),
        new Step("rename it to a taken name", () =>
        {
            World.TapGui("Coffee");
            World.Type("Bread");
            World.Press(Key.Enter);
        }),
        new Step("ask before deleting", () => World.TapGui("Delete")),
        new Step("delete and add", () =>
        {
            World.TapGui("YES");
            World.TapGui("Add new Value");
        }),
    ];

    public override void Inspect()
    {
        "Prices".DuvoLabel().Edit_Dictionary(_prices);
        Line();
        "Shops".DuvoLabel().Edit_Dictionary(_shops);
        Line();
        "Floors".DuvoLabel().Edit_Dictionary(_floors, ["Ground", "First"]);
    }

    private sealed class Shop(string name) : IGotName
    {
        public Shop() : this("") { }

        public string NameForInspector { get; set; } = name;
    }
}

/// <summary>An array, a set, and lists whose rows are fields.</summary>
internal sealed class InspectorArrayScene : InspectorScene
{
    private readonly CollectionInspectorMeta _meta = new("Scores");
    private readonly HashSet<string> _tags = ["new", "cheap", "popular"];
    private readonly List<string> _notes = ["Buy milk", "Call Ann"];
    private readonly List<Color> _colours = [new(0.95f, 0.5f, 0.3f), new(0.2f, 0.75f, 0.7f)];
    private readonly List<BoosterType> _boosters = [BoosterType.MoneyIncomeMult];
    private long[]? _scores = [120, 340, 90];
    private int _tag = -1;

    protected override IEnumerable<Step> Steps =>
    [
        new Step("organise the array", () => World.TapGui("Organize collection elements")),
        new Step("enter a tag", () => _tag = 1),
    ];

    public override void Inspect()
    {
        _meta.Edit_Array(ref _scores);
        Line();
        "Tags".DuvoLabel(Styles.HeaderText).Nl();
        Edit_HashSet(_tags, ref _tag, out _);
        Line();
        "Notes".DuvoLabel().Edit_List(_notes);
        "Colours".DuvoLabel().Edit_List(_colours);
        "Boosters".DuvoLabel().Edit_List_Enum(_boosters);
    }
}

/// <summary>Collections as sections of a page.</summary>
internal sealed class InspectorCollectionSectionsScene : InspectorScene
{
    private readonly EnterExitContext _sections = new();
    private readonly CollectionInspectorMeta _streets = new("Streets");
    private readonly CollectionInspectorMeta _houses = new("Houses");
    private readonly List<string> _streetNames = ["Main Street", "Park Lane", "Abbey Road"];
    private readonly List<string> _mayors = ["Ann"];
    private readonly Dictionary<string, int> _buses = new() { ["12"] = 4, ["29"] = 7 };
    private string[]? _houseNames = ["Town hall", "Library"];
    private int _mayor = -1;

    protected override IEnumerable<Step> Steps =>
    [
        new Step("enter a street and leave the section", () => _streets.InspectedElement = 1),
        new Step("enter the only mayor at once", () => World.TapGui("->Ann")),
    ];

    public override void Inspect()
    {
        using (_sections.StartContext())
        {
            _streets.Enter_List(_streetNames).Nl();
            "Mayors".DuvoLabel().Enter_List(_mayors, ref _mayor).Nl();
            _houses.Enter_Array(ref _houseNames).Nl();
            "Buses".DuvoLabel().Enter_Dictionary(_buses).Nl();
            "Trams".DuvoLabel().Enter_List(new List<string>()).Nl();
            "Ships".DuvoLabel().Enter_List((List<string>?)null).Nl();
        }
    }
}
