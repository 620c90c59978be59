namespace Engine.Objects;

/// <summary>Fades or locks everything on and below its object, or lets the pointer through it. Nested groups multiply.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set => field = Mathf.Clamp01(value); } = 1;

    /// <summary>False: controls below still catch the pointer, but do not answer.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>False: the pointer passes through.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>Whether no group on or above the object locks it.</summary>
    public static bool Allows(GameObject? target) =>
        target is null || (target.Get<Group>() is not { Enabled: true, Interactable: false } && Allows(target.Parent));

    /// <summary>The alpha that all groups on and above the object give it.</summary>
    public static float AlphaOf(GameObject? target) =>
        target is null ? 1 : (target.Get<Group>() is { Enabled: true } group ? group.Alpha : 1) * AlphaOf(target.Parent);
}
