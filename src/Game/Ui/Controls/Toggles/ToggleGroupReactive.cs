namespace Game.Ui.Controls.Toggles;

/// <summary>Switches all its other toggles off when one is switched on.</summary>
public class ToggleGroupReactive : Component
{
    private readonly IDisposable _subscription;

    public ToggleGroupReactive(params IReadOnlyList<ToggleReactiveBase> toggles)
    {
        Toggles = toggles;
        _subscription = toggles.Select(toggle => toggle.OnValueChanged.Where(isOn => isOn).Select(_ => toggle))
            .Merge().Subscribe(SetCurrent);
    }

    public IReadOnlyList<ToggleReactiveBase> Toggles { get; }

    /// <summary>The given toggle itself stays as it is.</summary>
    public virtual void SetCurrent(ToggleReactiveBase toggle)
    {
        foreach (var other in Toggles)
        {
            if (other != toggle) other.Change(false);
        }
    }

    protected override void OnDestroyed() => _subscription.Dispose();
}
