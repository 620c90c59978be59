using System.ComponentModel;
using Newtonsoft.Json;

namespace Game.Tutorial;

/// <summary>One step of a tutorial: what is said, what is highlighted, and which game events it raises.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed record TutorialStepPrototype
{
    public string Id { get; init; } = "";

    /// <summary>The class name of the step.</summary>
    public string Type { get; init; } = "";

    /// <summary>The localization key of the speech; without one, no speech is shown.</summary>
    public string? BodyText { get; init; }

    public string? HeaderText { get; init; }

    /// <summary>What is highlighted. The step waits until at least one of them is on the screen.</summary>
    public List<string> TargetIds { get; init; } = [];

    /// <summary>Targets that are shown above the shadow, but without their own animation.</summary>
    public List<string> NonHighlightedIds { get; init; } = [];

    /// <summary>The seconds that a step without a highlighter and without a button lasts.</summary>
    public float DelayAfterText { get; init; }

    public float HighlightTime { get; init; }

    public float HighlightDelay { get; init; }

    public bool HasShadow { get; init; }

    /// <summary>Whether only the targets accept input.</summary>
    public bool HasBlock { get; init; }

    [JsonConverter(typeof(TolerantEnumConverter))]
    public TutorialViewType TutorialViewType { get; init; }

    [JsonConverter(typeof(TolerantEnumConverter))]
    public TutorialViewAnchorType AnchorType { get; init; }

    public bool HasApplyButton { get; init; }

    public bool HasFullSizeApplyButton { get; init; }

    [JsonConverter(typeof(TolerantEnumConverter))]
    public HighlightTypeEnum HighlighterType { get; init; }

    /// <summary>The step waits until all of them hold.</summary>
    public List<TutorialTriggerPrototype> Triggers { get; init; } = [];

    /// <summary>Whether a push-button step is repeated until the player presses its button.</summary>
    public bool NotSkippable { get; init; }

    /// <summary>Mirrors the finger left to right.</summary>
    public bool VerticalMirror { get; init; }

    /// <summary>Mirrors the finger top to bottom.</summary>
    public bool HorizontalMirror { get; init; }

    [DisplayName("Start Events")]
    public List<GameEventType> OnStartedEvent { get; init; } = [];

    [DisplayName("End Events")]
    public List<GameEventType> OnCompletedEvent { get; init; } = [];

    public string TailType { get; init; } = "";

    public TextBubbleScaleType TextScaleType { get; init; }
}

/// <summary>The overlay that a step uses.</summary>
public enum TutorialViewType { simple, none }

/// <summary>The positions of the guide.</summary>
public enum TutorialViewAnchorType
{
    none, step1, step4, step5, step7, step8, step10, step12, step14, step15, step19, step19_1,
    step26, step29, step35, step36, step38, stepDoc, step25, step18, step22,
}

/// <summary>How a target is marked.</summary>
public enum HighlightTypeEnum { none, empty, finger, frame }

/// <summary>The direction in which the speech grows with its text.</summary>
public enum TextBubbleScaleType { Up, Down }
