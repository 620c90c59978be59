using System.Collections;

namespace Game.App.Routines;

/// <summary>A routine that yields this token waits until <see cref="UpdateFinished"/> is true.</summary>
public class CoroToken : IEnumerator
{
    public static CoroToken Done => new() { UpdateFinished = true };

    public virtual bool UpdateFinished { get; set; }

    public object? Current => null;

    public bool MoveNext() => !UpdateFinished;

    public void Reset() { }
}

/// <summary>Waits for several tokens.</summary>
public static class CoroTokenExtensions
{
    public static bool AllDone(this List<CoroToken> tokens, bool clearFinished = true)
    {
        for (var i = tokens.Count - 1; i >= 0; i--)
        {
            if (!tokens[i].UpdateFinished) return false;
            if (clearFinished) tokens.RemoveAt(i);
        }
        return true;
    }

    /// <summary>A <paramref name="timeOut"/> of 0 or less waits without a limit.</summary>
    public static IEnumerator WaitForAll(this List<CoroToken> tokens, float timeOut)
    {
        var limit = timeOut > 0 ? Wait.Seconds(timeOut) : null;
        while (limit is not { IsDone: true } && !tokens.AllDone()) yield return null;
    }
}
