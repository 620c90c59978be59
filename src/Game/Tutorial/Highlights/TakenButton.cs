namespace Game.Tutorial.Highlights;

/// <summary>A button whose clicks go to the tutorial for a while. Meanwhile it is enabled, and does not repeat when held.</summary>
internal sealed class TakenButton
{
    private readonly Button _button;
    private readonly bool _wasInteractable;

    public TakenButton(Button button, Action onClick)
    {
        (_button, _wasInteractable) = (button, button.Interactable);
        (button.Interactable, button.Diversion) = (true, onClick);
        Repeater?.Enabled = false;
    }

    private ButtonWithLongTapExample? Repeater => _button.GameObject.Get<ButtonWithLongTapExample>();

    /// <summary>Answers the button, unless it has gone with its window.</summary>
    public Button? Return()
    {
        if (_button.IsDestroyed) return null;
        (_button.Interactable, _button.Diversion) = (_wasInteractable, null);
        Repeater?.Enabled = true;
        return _button;
    }
}
