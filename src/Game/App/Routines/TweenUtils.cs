using System.Collections;

namespace Game.App.Routines;

/// <summary>Ties tweens to routines and to subscriptions.</summary>
public static class TweenUtils
{
    public static IEnumerator WaitEnd(this Tween? tween)
    {
        while (tween is { IsDone: false }) yield return null;
    }

    /// <summary>The tween stops where it is when the collection is disposed.</summary>
    public static Tween AddTCollector(this Tween tween, ICollection<IDisposable> collector)
    {
        collector.Add(tween);
        return tween;
    }
}
