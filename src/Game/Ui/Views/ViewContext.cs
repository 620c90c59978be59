using System.Collections;

namespace Game.Ui.Views;

/// <summary>What one fill of a window waits for before the reveal, runs after it, and holds until the window lets go.</summary>
public sealed class ViewContext(TypedView? parent) : TaskWaiter
{
    private ViewContext? _superseded;

    public TypedView? ParentView { get; private set; } = parent;

    /// <summary>Tokens that hold work inside this window only.</summary>
    public List<DelayToken> DelayTokensViewOnly { get; } = [];

    /// <summary>Each runs once, when the window has been revealed.</summary>
    public List<Action> OnFinished { get; } = [];

    public bool IsOnTop => ParentView.IsMissing() || ParentView.IsOnTop;

    public static ViewContext operator +(ViewContext context, AssetHandle<Sprite> handle) => context.Add(handle);

    public static ViewContext operator +(ViewContext context, Task? task) => (ViewContext)((TaskWaiter)context + task);

    public static ViewContext operator +(ViewContext context, List<Task>? tasks) => (ViewContext)((TaskWaiter)context + tasks);

    public static ViewContext operator +(ViewContext context, TaskWaiter? child) => (ViewContext)((TaskWaiter)context + child);

    /// <summary>The reveal waits for the load, and the context releases it.</summary>
    public ViewContext Add(AssetHandle handle)
    {
        if (!handle.IsValid) return this;
        if (!handle.IsDone) tasks.Add(handle.AsTask());
        addressableHandles.Add(Disposable.Create(handle, static held => held.Release()));
        return this;
    }

    public void InvokeOnFinished()
    {
        ReleaseSuperseded();
        var actions = OnFinished.ToArray();
        OnFinished.Clear();
        foreach (var action in actions) Log.Guard(action, ParentView);
    }

    /// <summary>Runs the finish actions, <paramref name="onDone"/> among them, once the window's own tokens are released.</summary>
    public IEnumerator WaitDelayTokensCoroutine(Action? onDone)
    {
        if (onDone is not null) OnFinished.Add(onDone);
        do yield return null;
        while (!DelayTokensViewOnly.AllDisposed());
        InvokeOnFinished();
    }

    public override void Dispose()
    {
        ReleaseSuperseded();
        base.Dispose();
        foreach (var token in DelayTokensViewOnly) token.Dispose();
        ParentView = null;
        OnFinished.Clear();
    }

    /// <summary>The earlier fill keeps its loads until this one is complete, so what both show is never unloaded in between.</summary>
    internal void Supersede(ViewContext previous)
    {
        previous.OnFinished.Clear();
        _superseded = previous;
    }

    private void ReleaseSuperseded()
    {
        _superseded?.Dispose();
        _superseded = null;
    }
}
