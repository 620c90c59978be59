using System.Collections;

namespace Game.App.Routines;

/// <summary>Lets routines wait for tweens and collections dispose them.</summary>
public static class TweenUtils
{
    public static IEnumerator WaitEnd(this Tween? tween)
    {
        while (tween is { IsDone: false }) yield return null;
    }

    /// <summary>Stops the tween at its current value when the collection is disposed.</summary>
    public static Tween AddTCollector(this Tween tween, ICollection<IDisposable> collector)
    {
        collector.Add(tween);
        return tween;
    }
}
