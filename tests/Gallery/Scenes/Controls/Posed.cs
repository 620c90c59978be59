namespace Gallery.Scenes.Controls;

/// <summary>Holds the control on its object in a state that needs the pointer, since one pointer cannot be on them all.</summary>
internal sealed class Posed(PressState state) : Component
{
    protected override void OnStarted()
    {
        var control = GameObject.Get<Pressable>()!;
        control.Interactable = state != PressState.Disabled;
        if (state == PressState.Hovered) control.OnHover(isOver: true);
        if (state == PressState.Pressed) control.OnPointerDown(default);
    }
}
