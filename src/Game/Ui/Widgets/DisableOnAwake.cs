namespace Game.Ui.Widgets;

/// <summary>Switches its object off the first time it comes to life.</summary>
public sealed class DisableOnAwake : Component
{
    protected override void OnCreated() => Active = false;
}
