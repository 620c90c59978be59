namespace Game.Ui.Controls.Toggles;

/// <summary>A group of toggles. When one is switched on, it switches the others off.</summary>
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

    /// <summary>Switches off all toggles except <paramref name="toggle"/>, which stays as it is.</summary>
    public virtual void SetCurrent(ToggleReactiveBase toggle)
    {
        foreach (var other in Toggles)
        {
            if (other != toggle) other.Change(false);
        }
    }

    protected override void OnDestroyed() => _subscription.Dispose();
}
