/*
 * Shows the developer pages of the library's larger helpers, such as an animator's parameters, a
 * countdown, a JSON reply, configurations and the general tools. The fields hold sample data, and
 * Build adds what the tools read from shared places: a camera, log entries and profiler times.
 * InspectSections draws a section for each label that Steps opens. Sections inside "Tools" stay
 * open from one step to the next, so the order of those steps matters. The small classes at the
 * end supply pets and looks for the generic helpers.
 */
using static Tarnwick.Inspect.duvo;

namespace Gallery.Scenes.Library;

/// <summary>The developer pages of the library's helpers, with made-up data behind them.</summary>
internal sealed class LibraryPagesScene : PagesScene
{
    /// <summary>
    /// The steps look for counts taken from this text: "&gt;Result {3}" for Name, Level and Pets,
    /// and "&gt;Pets [2]" for the two pets. Adding a key or a pet changes those labels.
    /// </summary>
    private const string Reply = """
        api/player {"Result": {"Name": "Ann", "Level": 12, "Pets": [{"Name": "Bo", "Age": 3}, {"Name": "Mia", "Age": 5}]}, "Code": 0}
        """;

    private readonly Animator _animator = new();
    /// <summary>
    /// One parameter of each kind. The step for this page taps "Jump", the trigger's name.
    /// </summary>
    private readonly AnimatorValue.Base[] _parameters =
    [
        new AnimatorValue.Trigger("Jump"),
        new AnimatorValue.Float("Speed", 1),
        new AnimatorValue.Bool("Running", false),
        new AnimatorValue.Integer("Legs", 4),
    ];
    /// <summary>
    /// Longer than the 30 seconds that the step skips, so about 60 are left to count down.
    /// </summary>
    private readonly SerializableTimeInterval _nap = new() { Duration = TimeSpan.FromSeconds(90) };
    private readonly EncodedJsonInspector _json = new(Reply);
    /// <summary>
    /// The page index 7 matches the number at the end of url, and the step "Pages [2]" relies on
    /// there being two pages.
    /// </summary>
    private readonly TwGoogleSheetToCfg _sheet = new()
    {
        url = "https://example.org/spreadsheets/jobs/pub?gid=7",
        editUrl = "https://example.org/spreadsheets/jobs",
        pages = [new() { pageName = "Jobs", pageIndex = 7 }, new() { pageName = "Skills", pageIndex = 12 }],
    };
    private readonly PetHolder _holder = new() { Decoded = new Cat { Lives = 9 } };
    private readonly PetReference _reference = new() { Id = 1 };
    private readonly Singleton_CameraOperatorGodMode _operator = new();
    /// <summary>
    /// Two looks, so that there is a choice of which one to make active. The second gets a name of
    /// its own to tell them apart.
    /// </summary>
    private readonly Looks _looks = new() { configurations = [new Look(), new Look { NameForInspector = "Night" }] };
    private readonly LinkedLerp.ShaderFloat _glow = new("_Glow", 0.2f) { TargetValue = 1 };
    /// <summary>
    /// Not readonly, because InspectSections passes it by ref so that edits reach this field.
    /// </summary>
    private DynamicRangeFloat _range = new(0, 100, 40);

    /// <summary>
    /// A step that follows one inside "Tools" often begins with "Exit", since the section opened
    /// before is still entered. "Reflection" lies inside "Data", so leaving it takes two exits. The
    /// coroutine label goes from [0] to [1] once the example runs. Moving or adding a step here
    /// means adjusting the exits after it.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        .. Page("Animator", "Jump"),
        .. Page("Countdown", "Start", "Skip 30 sec"),
        .. Page("Range", "><", "Edit Range"),
        .. Page("Reply", "Decode All", ">Result {3} [Show]", ">Pets [2] [Show]"),
        .. Page("Sheet", "Clear Url Ending"),
        .. Page("Sheet", "Pages [2]"),
        .. Page("Pet", "Class and JSON"),
        .. Page("Reference"),
        .. Page("Configurations", "Save the present state", "Make it the active one"),
        .. Page("Camera", "Flying"),
        .. Page("Shader value"),
        .. Page("Tools", "Time & Audio"),
        .. Page("Tools", "Exit Time & Audio", "Screen Shots"),
        .. Page("Tools", "Exit Screen Shots", "Data"),
        .. Page("Tools", "Reflection"),
        .. Page("Tools", ">Assmeblies [Show]"),
        .. Page("Tools", "Exit L Reflection", "Exit Data", "Singletons", "Scene Management"),
        .. Page("Tools", "Exit Singletons", "Logs"),
        .. Page("Tools", "Exit L Logs", "Profiler"),
        .. Page("Tools", "Exit L Profiler", "Debug"),
        .. Page("Tools", "Probability Calculator", "Add New element to a list"),
        .. Page("Tools", "Exit Probability Calculator", "Managed Coroutines [0]", "Run an Example Managed Coroutine", "Yield 1 frame"),
        .. Page("Tools", "Exit L Managed Coroutines [1]", "Json Parcing"),
    ];

    protected override void InspectSections()
    {
        // Each parameter draws itself against the same animator, in the order of the array.
        if ("Animator".DuvoLabel().IsEntered().Nl()) Array.ForEach(_parameters, parameter => parameter.Inspect(_animator));
        "Countdown".DuvoLabel().Enter_Inspect(_nap).Nl();
        // The range goes in by ref, so it cannot use Enter_Inspect like the objects around it.
        if ("Range".DuvoLabel().IsEntered().Nl()) Nested_Inspect(ref _range);
        "Reply".DuvoLabel().Enter_Inspect(_json).Nl();
        "Sheet".DuvoLabel().Enter_Inspect(_sheet).Nl();
        "Pet".DuvoLabel().Enter_Inspect(_holder).Nl();
        "Reference".DuvoLabel().Enter_Inspect(_reference).Nl();
        if ("Configurations".DuvoLabel().IsEntered().Nl()) InspectLooks();
        "Camera".DuvoLabel().Enter_Inspect(_operator).Nl();
        "Shader value".DuvoLabel().Enter_Inspect(_glow).Nl();
        if ("Tools".DuvoLabel().IsEntered().Nl()) TwUtils.InspectAllUtils();
    }

    protected override void Build()
    {
        // Puts a camera into the current space before the pages are built, so tools that look
        // there find one.
        Space3D.Current.Cameras.Add(new Camera3D());
        World.Canvas.AddChild(_operator);
        // Fills in the class name for the reflection page beforehand. With nameof, a rename of the
        // class carries over to this text.
        World.Local<TwSharp.Reflector>().ClassName = nameof(LinkedLerp.BaseFloatLerp);
        // One plain entry and one error give the log page both kinds to show.
        TwLog.LogHandler.HandleLog(new LogEntry(LogLevel.Info, "The shop opens"));
        TwLog.LogHandler.HandleLog(new LogEntry(LogLevel.Error, "The shop has no bread"));
        // The first two timers belong to "Loading" and the third to the profiler itself, so the
        // page has entries on two levels. Times are given in ticks: 40 milliseconds are 400,000.
        var loading = TwDebug.TimeProfiler.Instance["Loading"];
        loading.Max("Tables").OnComplete(TimeSpan.TicksPerMillisecond * 40, "12 files", 12);
        loading.Sum("Pictures").OnComplete(TimeSpan.TicksPerMillisecond * 90, "", -1);
        TwDebug.TimeProfiler.Instance.Avg("Frame").OnComplete(TimeSpan.TicksPerMillisecond * 8, "", -1);
        base.Build();
    }

    private void InspectLooks()
    {
        // The shortcut and the full list both work on _looks, so a choice made in one shows in the
        // other.
        _looks.InspectShortcut().Nl();
        _looks.Inspect();
    }

    internal abstract class Pet : IGotName
    {
        /// <summary>
        /// A field, so that Cat can pass it to Edit by ref. NameForInspector reads and writes this
        /// same field and keeps no copy.
        /// </summary>
        public string Name = "Bo";

        public string NameForInspector { get => Name; set => Name = value; }
    }

    internal sealed class Cat : Pet, IDUVO
    {
        public int Lives;

        public void Inspect()
        {
            "Name".DuvoLabel(90).Edit(ref Name!).Nl();
            "Lives".DuvoLabel(90).Edit(ref Lives).Nl();
        }
    }

    /// <summary>
    /// Has no Inspect of its own, unlike Cat, so the pets cover both cases.
    /// </summary>
    internal sealed class Dog : Pet;

    internal sealed class PetHolder : TypedInstance.JsonSerializable<Pet>;

    internal sealed class PetReference : SmartIntIdGeneric<Pet>
    {
        private readonly List<Pet> _pets = [new Dog { Name = "Rex" }, new Cat { Name = "Mia", Lives = 7 }];

        /// <summary>
        /// Hands out the same list on each call, so a change to a pet is still there at the next.
        /// </summary>
        protected override List<Pet> GetEnities() => _pets;
    }

    internal sealed class Looks : SO_Configurations_Generic<Look>;

    internal sealed class Look : Configuration
    {
        /// <summary>
        /// Kept in the world and not in the look, so all looks share one active configuration. It
        /// is null until one is set, and setting it through any look replaces it for the others.
        /// </summary>
        protected override Configuration? ActiveConfig_Internal
        {
            get => World.Local<ActiveLook>().Look;
            set => World.Local<ActiveLook>().Look = value;
        }

        /// <summary>
        /// Writes a fixed value, so saving the present state gives the same data each time.
        /// </summary>
        protected override CfgEncoder EncodeData() => new CfgEncoder().Add("brightness", 7);
    }

    /// <summary>
    /// Gives World.Local a type of its own to look up, which keeps this value apart from other data
    /// held in the world.
    /// </summary>
    private sealed class ActiveLook
    {
        public Configuration? Look { get; set; }
    }
}
