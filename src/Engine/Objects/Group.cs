namespace Engine.Objects;

/// <summary>Fades or locks everything on and below its object, or lets the pointer through it. Nested groups multiply.</summary>
public sealed class Group : Component
{
    public float Alpha { get; set => field = Mathf.Clamp01(value); } = 1;

    /// <summary>When false, controls on and below the object still catch the pointer, but do not react.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When false, the pointer passes through the object and its children.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>False when a group on or above the object is not <see cref="Interactable"/>.</summary>
    public static bool Allows(GameObject? target) =>
        target is null || (target.Get<Group>() is not { Enabled: true, Interactable: false } && Allows(target.Parent));

    /// <summary>The product of the alphas of all groups on and above the object.</summary>
    public static float AlphaOf(GameObject? target)
    {
        if (target is null) return 1;
        var ownAlpha = target.Get<Group>() is { Enabled: true } group ? group.Alpha : 1;
        return ownAlpha * AlphaOf(target.Parent);
    }
}
