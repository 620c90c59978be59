namespace Engine.Controls;

/// <summary>Something to click. It has no look of its own.</summary>
public class Button : Pressable
{
    public ClickEvent Clicked { get; } = new();

    /// <summary>While it is set it gets the clicks, whoever listens to <see cref="Clicked"/> now or later.</summary>
    public Action? Diversion { get; set; }

    protected override void Activate() => (Diversion ?? Clicked.Invoke)();
}
