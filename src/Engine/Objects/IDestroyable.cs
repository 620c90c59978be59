using System.Diagnostics.CodeAnalysis;

namespace Engine.Objects;

/// <summary>Something that can be gone while references to it remain.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

/// <summary>The one test for "gone", in place of a test for null.</summary>
public static class Destroyables
{
    /// <summary>True for null and for what was destroyed, whatever type the reference has.</summary>
    public static bool IsMissing([NotNullWhen(false)] this object? reference) => reference is null or IDestroyable { IsDestroyed: true };
}
