using System.Collections;

namespace Game.Ui.Views;

/// <summary>A component that collects its subscriptions. They end when it is cleared or destroyed.</summary>
public abstract class ReactiveBehavior : Component
{
    public CompositeDisposable Collector { get; } = [];

    public virtual void ClearCollectors() => Collector.Clear();

    protected static IEnumerator CallWithWait(Action action, float wait)
    {
        yield return Wait.Seconds(wait);
        action();
    }

    protected override void OnDestroyed() => ClearCollectors();
}
