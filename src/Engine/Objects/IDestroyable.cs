using System.Diagnostics.CodeAnalysis;

namespace Engine.Objects;

/// <summary>Something that can be destroyed while references to it remain.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

/// <summary>Tests for destroyed objects, to be used in place of a test for null.</summary>
public static class Destroyables
{
    /// <summary>True for null and for a destroyed <see cref="IDestroyable"/>, whatever the type of the reference.</summary>
    public static bool IsMissing([NotNullWhen(false)] this object? reference) => reference is null or IDestroyable { IsDestroyed: true };
}
