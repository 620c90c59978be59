using Game.Tutorial.Steps;
using Game.Tutorial.Triggers;

namespace Game.Tutorial;

/// <summary>A tutorial that was not finished when the game started, with the objects of its steps and triggers.</summary>
public sealed partial class TutorialState
{
    /// <summary>Throws when the row has an unknown class name, a bad value or two steps with the same id.</summary>
    public TutorialState(TutorialPrototype prototype, ITutorialStepFactory steps, ITutorialConditionFactory conditions)
    {
        Prototype = prototype;
        StartCondition = conditions.CreateAll(prototype.Triggers);
        foreach (var row in prototype.Steps)
        {
            var step = steps.Create(row.Type);
            step.Initialize(row, conditions);
            Steps.Add(row.Id, step);
        }
    }

    public TutorialPrototype Prototype { get; }

    public string Id => Prototype.ID;

    public OrderedDictionary<string, ITutorialStep> Steps { get; } = [];

    public List<ITutorialTrigger> StartCondition { get; }

    public bool CheckToStart() => StartCondition.TrueForAll(trigger => trigger.CheckStart());
}
