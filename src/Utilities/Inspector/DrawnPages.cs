namespace Tarnwick.Inspect;

/// <summary>Tells a test which classes' pages and rows the inspector has drawn.</summary>
public sealed class DrawnPages
{
    /// <summary>Null unless a test wants to know.</summary>
    public HashSet<Type>? Classes { get; set; }
}
