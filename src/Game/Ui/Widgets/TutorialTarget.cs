namespace Game.Ui.Widgets;

/// <summary>Gives its object an id by which tutorial steps can highlight it. Several objects may have the same id.</summary>
public sealed partial class TutorialTarget(string tutorialId = "") : Component
{
    /// <summary>The id of a reused cell that no tutorial step should find.</summary>
    public const string None = "none";

    public string TutorialId { get; set; } = tutorialId;

    /// <summary>The object that the tutorial highlights: the marker's own object, unless another one is set.</summary>
    public GameObject ViewContent { get => field ?? GameObject; set; }

    private static List<TutorialTarget> OnScreen => World.Local<List<TutorialTarget>>();

    /// <summary>The active markers that have one of the ids, in the order of the ids.</summary>
    public static IEnumerable<TutorialTarget> FindActive(IEnumerable<string> ids) =>
        ids.SelectMany(id => OnScreen.Where(target => target.TutorialId == id));

    public static bool IsAnyActive(List<string> ids)
    {
        foreach (var target in OnScreen)
        {
            if (ids.Contains(target.TutorialId)) return true;
        }
        return false;
    }

    protected override void OnEnabled() => OnScreen.Add(this);

    protected override void OnDisabled() => OnScreen.Remove(this);
}
