namespace Tarnwick.Inspect;

/// <summary>What the user last did in the inspector.</summary>
public enum LatestInteractionEvent { None, Click, SliderScroll, Enter, Exit }
