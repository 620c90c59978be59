namespace Game.Ui.Views;

/// <summary>A component that redraws once, late in the frame, however many of its values changed.</summary>
public abstract class ReactiveHubBehaviour : GameBehaviour
{
    protected HubCollector Hub { get; } = new();

    public void SetLateUpdateDirty() => Hub.SetDirty();

    /// <summary>Every value of the source asks for a redraw.</summary>
    public void LateUpdateBind<T>(Observable<T>? source) => Subscribe(source, _ => Hub.SetDirty());

    /// <summary>Only the values that pass the test ask for a redraw.</summary>
    public void LateUpdateBind<T>(Observable<T>? source, Func<T, bool> op) => LateUpdateBind(source?.Where(op));

    /// <summary>While the gate is closed, changes wait.</summary>
    public void LateUpdateGate(Func<bool> allowUpdateIf) => Hub.AddGate(allowUpdateIf);

    public void LateUpdateReaction(Action? action) => Hub.AddReaction(action);

    protected override void LateUpdate() => Hub.ManagedUpdate(this);
}
