namespace Game.Ui.Views;

/// <summary>A component that redraws once at the end of a frame, however many of its values have changed.</summary>
public abstract partial class ReactiveHubBehaviour : GameBehaviour
{
    protected HubCollector Hub { get; } = new();

    public void SetLateUpdateDirty() => Hub.SetDirty();

    /// <summary>Requests a redraw for every value of the source.</summary>
    public void LateUpdateBind<T>(Observable<T>? source) => Subscribe(source, _ => Hub.SetDirty());

    /// <summary>Requests a redraw for every value for which <paramref name="op"/> returns true.</summary>
    public void LateUpdateBind<T>(Observable<T>? source, Func<T, bool> op) => LateUpdateBind(source?.Where(op));

    /// <summary>Delays redraws while the function returns false.</summary>
    public void LateUpdateGate(Func<bool> allowUpdateIf) => Hub.AddGate(allowUpdateIf);

    public void LateUpdateReaction(Action? action) => Hub.AddReaction(action);

    protected override void LateUpdate() => Hub.ManagedUpdate(this);
}
