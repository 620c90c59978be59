namespace Gallery.Scenes.Controls;

/// <summary>Puts the button on its object into a state such as hovered or pressed, without the pointer.</summary>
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
