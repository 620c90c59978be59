namespace Engine.Controls;

/// <summary>A control that can be clicked. It draws nothing itself.</summary>
public class Button : Pressable
{
    public ClickEvent Clicked { get; } = new();

    /// <summary>While set, it is called instead of the listeners of <see cref="Clicked"/>.</summary>
    public Action? ClickOverride { get; set; }

    protected override void Activate() => (ClickOverride ?? Clicked.Invoke)();
}
