using System.Collections;

namespace Game.Ui.Views;

/// <summary>
/// Belongs to one fill of a window: the tasks that must complete before the window becomes visible, the actions to run then, and the
/// assets to release when it closes.
/// </summary>
public sealed class ViewContext(TypedView? parent) : TaskWaiter
{
    private ViewContext? _superseded;

    public TypedView? ParentView { get; private set; } = parent;

    /// <summary>Tokens that delay only <see cref="WaitDelayTokensCoroutine"/>, not queued popups.</summary>
    public List<DelayToken> DelayTokensViewOnly { get; } = [];

    /// <summary>Each action runs once, when the window has become visible.</summary>
    public List<Action> OnFinished { get; } = [];

    public bool IsOnTop => ParentView.IsMissing() || ParentView.IsOnTop;

    public static ViewContext operator +(ViewContext context, AssetHandle<Sprite> handle) => context.Add(handle);

    public static ViewContext operator +(ViewContext context, Task? task) => (ViewContext)((TaskWaiter)context + task);

    public static ViewContext operator +(ViewContext context, List<Task>? tasks) => (ViewContext)((TaskWaiter)context + tasks);

    public static ViewContext operator +(ViewContext context, TaskWaiter? child) => (ViewContext)((TaskWaiter)context + child);

    /// <summary>The window becomes visible only when the asset is loaded. <see cref="Dispose"/> releases the asset.</summary>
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

    /// <summary>Waits for <see cref="DelayTokensViewOnly"/> and then runs <see cref="OnFinished"/> and <paramref name="onDone"/>.</summary>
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

    /// <summary>Keeps the assets of the previous fill until this one is complete, so that shared ones are not loaded twice.</summary>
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
