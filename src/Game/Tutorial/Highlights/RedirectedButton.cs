namespace Game.Tutorial.Highlights;

/// <summary>Redirects the clicks of a button to the tutorial. Meanwhile the button is enabled, and does not repeat when held.</summary>
internal sealed class RedirectedButton
{
    private readonly Button _button;
    private readonly bool _wasInteractable;

    public RedirectedButton(Button button, Action onClick)
    {
        _button = button;
        _wasInteractable = button.Interactable;
        button.Interactable = true;
        button.ClickOverride = onClick;
        Repeater?.Enabled = false;
    }

    private ButtonWithLongTapExample? Repeater => _button.GameObject.Get<ButtonWithLongTapExample>();

    /// <summary>Ends the redirection and returns the button, or null if it was destroyed with its window.</summary>
    public Button? Restore()
    {
        if (_button.IsDestroyed) return null;
        _button.Interactable = _wasInteractable;
        _button.ClickOverride = null;
        Repeater?.Enabled = true;
        return _button;
    }
}
