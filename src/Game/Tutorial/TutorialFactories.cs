using Game.Tutorial.Steps;
using Game.Tutorial.Triggers;

namespace Game.Tutorial;

/// <summary>Creates steps from their class names; throws for an unknown one.</summary>
public interface ITutorialStepFactory
{
    ITutorialStep Create(string name);
}

/// <summary>Creates triggers from their class names; throws for an unknown one.</summary>
public interface ITutorialConditionFactory
{
    ITutorialTrigger Create(string name);

    List<ITutorialTrigger> CreateAll(List<TutorialTriggerPrototype> rows) => rows.ConvertAll(row =>
    {
        var trigger = Create(row.Type);
        trigger.Initialize(row);
        return trigger;
    });
}

/// <inheritdoc cref="ITutorialStepFactory"/>
public sealed class TutorialStepFactory : ITutorialStepFactory
{
    public ITutorialStep Create(string name) =>
        DiFactory<ITutorialStep>.TryCreate(name, out var step) ? step : throw new ArgumentException($"'{name}' is no step");
}

/// <inheritdoc cref="ITutorialConditionFactory"/>
public sealed class TutorialConditionFactory : ITutorialConditionFactory
{
    public ITutorialTrigger Create(string name) =>
        DiFactory<ITutorialTrigger>.TryCreate(name, out var trigger) ? trigger : throw new ArgumentException($"'{name}' is no trigger");
}
