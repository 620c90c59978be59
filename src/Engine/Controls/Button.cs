namespace Engine.Controls;

/// <summary>Something to click. It has no look of its own.</summary>
public class Button : Pressable
{
    /// <summary>An object of its own, so that it can be taken out, replaced, invoked and put back.</summary>
    public ClickEvent Clicked { get; set; } = new();

    /// <summary>While it is set it gets the clicks, whoever listens to <see cref="Clicked"/> now or later.</summary>
    public Action? Diversion { get; set; }

    protected override void Activate() => (Diversion ?? Clicked.Invoke)();
}
