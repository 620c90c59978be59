/*
 * Shows the developer pages of six library objects, most of them collections, each as a section
 * with sample contents. Build fills them first and calls base.Build last, and InspectSections
 * draws them under the labels that the steps name. Hammer and Saw give the tagged collections two
 * concrete kinds of Tool, and Hammer's nested encoding gives the explorer data with more than one
 * level.
 */
using static Tarnwick.Inspect.duvo;

namespace Gallery.Scenes.Library;

/// <summary>The developer pages of the library's collections, with made-up elements in them.</summary>
internal sealed class LibraryCollectionPagesScene : PagesScene
{
    private readonly Seats _seats = new();
    private readonly CountlessCfg<Hammer> _shed = new();
    private readonly ToolsByTag _toolsByTag = new();
    private readonly TaggedModulesList<Tool> _modules = new();
    private readonly StaticDictionaryGeneric<Tool> _catalogue = new(new Hammer { Weight = 5 }, new Saw());
    private readonly ICfgObjectExplorer _explorer = new();
    private readonly Hammer _hammer = new() { Weight = 12 };

    /// <summary>
    /// The first text of each Page has to match a label in InspectSections. The others have to
    /// match texts on the opened page, so they depend on what Build has put there.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        .. Page("Seats", "Create String"),
        .. Page("Shed", "Add Hammer"),
        .. Page("Tools by tag", ">... [Show]", "1: Saw", "Create Saw"),
        .. Page("Modules"),
        .. Page("Catalogue"),
        .. Page("Explorer"),
        .. Page("Explorer", "Explore", "Explore data"),
    ];

    protected override void Build()
    {
        for (var i = 0; i < 5; i++) _seats.Create(out _);
        // Takes out the element at index 2 after five were made, which leaves a hole between the
        // others.
        _seats.TryDestroy(2);
        _shed.Decode(new CfgData("add|1|y|del|1|y|"));
        // The indices 3 and 40 lie far apart, so the page shows a sparsely filled collection.
        _shed[3] = new Hammer { Weight = 7 };
        _shed[40] = new Hammer { Weight = 8 };
        // Creates the hammer and leaves out the saw, which the step for this page makes with
        // "Create Saw".
        _toolsByTag.GetOrCreate<Hammer>().Weight = 9;
        _explorer.states.Add(new ICfgObjectExplorer.CfgState { NameForInspector = "My hammer" });
        // Needs the state added just before. It captures the same hammer that InspectSections
        // later hands to the explorer.
        _explorer.states[0].Capture(_hammer);
        base.Build();
    }

    protected override void InspectSections()
    {
        "Seats".DuvoLabel().Enter_Inspect(_seats).Nl();
        "Shed".DuvoLabel().Enter_Inspect(_shed).Nl();
        "Tools by tag".DuvoLabel().Enter_Inspect(_toolsByTag).Nl();
        "Modules".DuvoLabel().Enter_Inspect(_modules).Nl();
        "Catalogue".DuvoLabel().Enter_Inspect(_catalogue).Nl();
        if ("Explorer".DuvoLabel().IsEntered().Nl()) _explorer.Inspect(_hammer);
    }

    internal abstract class Tool : IGotClassTag, ICfg, IGotName
    {
        public abstract string ClassTag { get; }

        public virtual string NameForInspector { get; set; } = "Tool";

        /// <summary>
        /// Writes under the key "name", which DecodeTag looks for. NameForInspector is virtual, so
        /// for a Hammer this writes the name held by the override.
        /// </summary>
        public virtual CfgEncoder Encode() => new CfgEncoder().Add_String("name", NameForInspector);

        public virtual void DecodeTag(string key, CfgData data)
        {
            if (key == "name") NameForInspector = data.ToString() ?? "";
        }
    }

    [TaggedTypes.Tag("hammer", "Hammer")]
    internal sealed class Hammer : Tool, IDUVO
    {
        /// <summary>
        /// A field and not a property, because Edit takes it by ref.
        /// </summary>
        public int Weight;

        public override string ClassTag => "hammer";

        public override string NameForInspector { get; set; } = "Hammer";

        public void Inspect() => "Weight".DuvoLabel(90).Edit(ref Weight).Nl();

        /// <summary>
        /// Nests the Tool part under "base" and the weight under "weight". A hammer of 12 gives a
        /// "kg" of 12 and a fixed "wood" of 1.
        /// </summary>
        public override CfgEncoder Encode() =>
            new CfgEncoder().Add("base", base.Encode()).Add("weight", new CfgEncoder().Add("kg", Weight).Add("wood", 1));

        public override void DecodeTag(string key, CfgData data)
        {
            // Hands the nested data to Tool's own decoder, the counterpart of base.Encode above.
            if (key == "base") data.ToDelegate(base.DecodeTag);
            // Tags other than "kg" assign Weight to itself: with 7 under "kg" and 1 under "wood",
            // it ends as 7.
            if (key == "weight") data.ToDelegate((tag, value) => Weight = tag == "kg" ? value.ToInt() : Weight);
        }
    }

    [TaggedTypes.Tag("saw", "Saw")]
    internal sealed class Saw : Tool
    {
        public override string ClassTag => "saw";

        public override string NameForInspector { get; set; } = "Saw";
    }

    internal sealed class ToolsByTag : SerializableDictionaryForTaggedTypesEnum<Tool>;

    internal sealed class Seats : ValidatabeArrayGeneric<string>
    {
        protected override bool CanAddFromInspector => true;

        /// <summary>
        /// Works out the element from its index alone, so index 2 gives "Seat 2" each time.
        /// </summary>
        protected override string Revalidate(int index) => $"Seat {index}";
    }
}
