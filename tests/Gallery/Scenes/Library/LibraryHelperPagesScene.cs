/*
 * Shows the developer pages of small helper objects: counters, preferences, sets, dictionaries and
 * pools. The fields start with sample data, and Build adds what needs calls, such as spawned
 * sparks and counted steps, before base.Build. InspectSections then draws one section for each
 * page that Steps opens. The private classes at the end mostly just fix the type arguments of the
 * library's generic collections.
 */
namespace Gallery.Scenes.Library;

/// <summary>The developer pages of the small helpers that classes keep as fields.</summary>
internal sealed class LibraryHelperPagesScene : PagesScene
{
    private readonly Gate.PlexoTimeScaled _gate = new();
    private readonly LogicWrappers.CountUpToMax _up = new(8);
    private readonly LogicWrappers.CountDownFromMax _down = new(8);
    private readonly Fallback.Int _width = new();
    /// <summary>
    /// Two entries far apart, at 3 and 40, leave the places between them empty.
    /// </summary>
    private readonly Countless<string> _sparse = new() { [3] = "three", [40] = "forty" };
    private readonly CountlessInt _steps = new() { [3] = 30 };
    /// <summary>
    /// The four preferences are found by key, so each key has to differ from the others. The second
    /// argument is the value to start from.
    /// </summary>
    private readonly PlayerPrefValue.Bool _flag = new("gallery-flag", true);
    private readonly PlayerPrefValue.String _word = new("gallery-word", "hello");
    private readonly PlayerPrefValue.Int _number = new("gallery-number", 7);
    private readonly PlayerPrefValue.Float _fraction = new("gallery-fraction", 0.5f);
    private readonly Prices _prices = new() { ["Bread"] = 2, ["Cake"] = 5 };
    /// <summary>
    /// Starts with Lunch alone, so the step "Create Dinner" has a missing key to fill.
    /// </summary>
    private readonly Menu _menu = new() { [Meal.Lunch] = "Soup" };
    /// <summary>
    /// Dinner is left out, so the step that taps it acts on a meal not yet in the set.
    /// </summary>
    private readonly Meals _meals = new() { Meal.Breakfast };
    private readonly Words _words = new() { "one", "two" };
    private readonly Pool.Precedural<Spark> _pool = new();
    /// <summary>
    /// The prefab is a factory, so each call makes a Spark of its own.
    /// </summary>
    private readonly Sparks _sparks = new() { Prefabs = [static () => new Spark()] };

    /// <summary>
    /// The names appear in the texts that the steps tap, such as "Create Dinner", so renaming a
    /// meal means changing those too.
    /// </summary>
    private enum Meal { Breakfast, Lunch, Dinner }

    protected override IEnumerable<Step> Steps =>
    [
        .. Page("Fields", "Input value manually"),
        .. Page("Sparse tree", "Store the first value there too"),
        .. Page("Preferences"),
        .. Page("Prices"),
        .. Page("Menu", "Create Dinner"),
        .. Page("Meals", "Dinner"),
        .. Page("Words"),
        .. Page("Pool"),
        .. Page("Effects", "Spawn one", "Instance"),
        .. Page("Classes"),
    ];

    protected override void Build()
    {
        // Added to the canvas first, because the loop below spawns sparks of _pool on its game
        // object.
        World.Canvas.AddChild(_sparks);
        for (var i = 0; i < 3; i++) _pool.Spawn(_sparks.GameObject);
        for (var i = 0; i < 3; i++) _up.AddOne();
        // Restart precedes RemoveOne, so the countdown is shown one below its full count. The
        // other counter stands at three of 8.
        _down.Restart();
        _down.RemoveOne();
        // Called last, so that the data is in place before the base builds the scene.
        base.Build();
    }

    protected override void InspectSections()
    {
        // Several fields share this section, so there is no single object to give to
        // Enter_Inspect. The section is tested with IsEntered and its contents are drawn by a
        // method of the scene.
        if ("Fields".DuvoLabel().IsEntered().Nl()) InspectFields();
        "Sparse tree".DuvoLabel().Enter_Inspect(_sparse).Nl();
        if ("Preferences".DuvoLabel().IsEntered().Nl()) InspectPreferences();
        "Prices".DuvoLabel().Enter_Inspect(_prices).Nl();
        "Menu".DuvoLabel().Enter_Inspect(_menu).Nl();
        "Meals".DuvoLabel().Enter_Inspect(_meals).Nl();
        "Words".DuvoLabel().Enter_Inspect(_words).Nl();
        "Pool".DuvoLabel().Enter_Inspect(_pool).Nl();
        "Effects".DuvoLabel().Enter_Inspect(_sparks).Nl();
        if ("Classes".DuvoLabel().IsEntered().Nl()) TwSharp.Reflector.InspectDerrived<Scene>();
    }

    private void InspectFields()
    {
        _gate.Nested_Inspect();
        _up.Nested_Inspect();
        _down.Nested_Inspect();
        // This one is drawn with a label and a width, whereas its neighbours need no arguments.
        _width.Inspect("Width", 90);
        _steps.Nested_Inspect();
    }

    private void InspectPreferences()
    {
        _flag.Nested_Inspect();
        _word.Nested_Inspect();
        _number.Nested_Inspect();
        _fraction.Nested_Inspect();
    }

    private sealed class Prices : SerializableDictionary<string, int>;

    private sealed class Menu : SerializableDictionary_ForEnum<Meal, string>
    {
        /// <summary>
        /// Gives a newly made key its value, so creating Dinner stores "Pizza" under it, as for any
        /// other meal.
        /// </summary>
        public override void Create(Meal key) => this[key] = "Pizza";
    }

    private sealed class Meals : SerializableHashSetForEnum<Meal>;

    private sealed class Words : SerializableHashSet<string>;

    private sealed class Spark : Component;

    /// <summary>
    /// The pool behind "Effects", separate from _pool although both hold Spark.
    /// </summary>
    private sealed class Sparks : PoolSingletonBase<Spark>;
}
