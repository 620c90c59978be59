namespace Game.Ui.Widgets;

/// <summary>Deactivates its object when that becomes active for the first time.</summary>
public sealed class DisableOnAwake : Component
{
    protected override void OnCreated() => Active = false;
}
