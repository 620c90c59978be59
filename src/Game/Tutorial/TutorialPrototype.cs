using Newtonsoft.Json;

namespace Game.Tutorial;

/// <summary>A row of the table "tutorial".</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed record TutorialPrototype : IId
{
    public string ID { get; init; } = null!;

    public List<TutorialStepPrototype> Steps { get; init; } = [];

    /// <summary>The tutorial starts when one of them reports a change and all of them hold.</summary>
    public List<TutorialTriggerPrototype> Triggers { get; init; } = [];
}

/// <summary>A condition of a tutorial or a step: its class name and its settings.</summary>
public sealed record TutorialTriggerPrototype
{
    public string Type { get; init; } = "";

    public object? Value { get; init; }

    public Dictionary<string, object?>? Args { get; init; }
}
