namespace Game.Ui.Widgets;

/// <summary>Marks its object as something that tutorial steps can light up by name. Several markers may share an id.</summary>
public sealed class TutorialTarget(string tutorialId = "") : Component
{
    /// <summary>The id of a reused cell that no step is to find.</summary>
    public const string None = "none";

    public string TutorialId { get; set; } = tutorialId;

    /// <summary>What the tutorial lifts into the light; the marker's own object unless another is set.</summary>
    public GameObject ViewContent { get => field ?? GameObject; set; }

    private static List<TutorialTarget> OnScreen => World.Local<List<TutorialTarget>>();

    /// <summary>The markers on the screen that carry one of the ids, in the order of the ids.</summary>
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
