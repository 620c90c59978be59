using System.Collections;

namespace Tarnwick.Utils;

/// <summary>Guards against re-entrance on one thread: test <see cref="Unlocked"/>, then <c>using (loop.Lock())</c>.</summary>
/// <remarks>A routine that yields the lock waits until it is free.</remarks>
public sealed class LoopLock : IEnumerator
{
    public bool Unlocked { get; private set; } = true;

    object IEnumerator.Current => !Unlocked;

    public SkipLock Lock()
    {
        if (!Unlocked) throw new InvalidOperationException("Should check if LoopLock is Unlocked first.");

        Unlocked = false;
        return new SkipLock(this);
    }

    bool IEnumerator.MoveNext() => !Unlocked;

    void IEnumerator.Reset() { }

    /// <summary>Frees the lock when it is disposed.</summary>
    public readonly struct SkipLock(LoopLock? creator) : IDisposable
    {
        public void Dispose() => creator?.Unlocked = true;
    }
}
