namespace Game.Progression.Stories;

/// <summary>The stories of the list that a developer page shows, which conditions and answers offer to refer to.</summary>
public sealed class InspectedStories
{
    private int _gatheredInFrame = -1;

    public static InspectedStories Current => World.Local<InspectedStories>();

    public IReadOnlyCollection<StoryEventPrototype> All { get; set; } = [];

    /// <summary>The names of all triggers that conditions ask for or answers unlock.</summary>
    public List<string> Triggers
    {
        get
        {
            if (_gatheredInFrame == Time.FrameCount) return field;

            _gatheredInFrame = Time.FrameCount;
            var answers = All.SelectMany(static story => story.Actions).ToList();
            var asked = All.SelectMany(static story => story.Conditions)
                .Concat(answers.SelectMany(static answer => answer.ActionConditions));
            return field =
            [
                .. asked.Select(static condition => condition.Value).Concat(answers.SelectMany(static answer => answer.StoryUnlockTriggers))
                    .Where(static name => name.IsNonEmpty()).Distinct(),
            ];
        }
    } = [];
}
