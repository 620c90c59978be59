namespace Engine.Gui.Controls;

/// <summary>
/// A control that the user holds: it has the keyboard, a text that waits for Enter, or the pressed pointer. It stays with the call of its
/// label while other controls appear and disappear.
/// </summary>
internal sealed class GuiHold
{
    private readonly GuiCalls _calls;
    private GuiLabel _label;
    private int _number;
    private int? _place;
    private int _callCount;
    private bool _goesByPlace;

    public GuiHold(GuiControl control)
    {
        Control = control;
        _calls = control.Calls;
        _place = _calls.PlaceOf(control);
        _calls.SetControl(_place.Value, null);
        RememberCall();
    }

    public GuiControl Control { get; }

    /// <summary>Whether its call has come in this pass.</summary>
    public bool IsCalled { get; private set; }

    public void StartPass() => IsCalled = false;

    /// <summary>Whether this is the call for the control.</summary>
    public bool Matches(GuiCalls calls, in GuiLabel label, int place)
    {
        if (calls != _calls || IsCalled) return false;
        IsCalled = _goesByPlace ? place == _place : label == _label && calls.CountEqualBefore(place) == _number;
        if (IsCalled) _place = place;
        return IsCalled;
    }

    /// <summary>
    /// After a pass without its label, the place counts if the page has called as many controls as before: a label can change too, for
    /// instance with the value of its slider. That is not so for a text that waits for Enter without the keyboard, because the user may
    /// have gone on to another page.
    /// </summary>
    /// <returns>Whether the pass has to be repeated for it.</returns>
    public bool TryGoByPlace()
    {
        if (IsCalled || _goesByPlace || _place is null || _calls.Count != _callCount) return false;
        if (Control is GuiTextField { HasFocus: false }) return false;
        return _goesByPlace = true;
    }

    /// <param name="isShown">A control that is missing in a pass that is shown is let go. It comes back if its label does.</param>
    public void EndPass(bool isShown)
    {
        _goesByPlace = false;
        if (IsCalled)
        {
            RememberCall();
        }
        else if (isShown)
        {
            _place = null;
            Control.Active = false;
        }
    }

    /// <summary>Makes the control one of the others again.</summary>
    public void Release()
    {
        if (_place is not { } place)
        {
            Control.GameObject.Destroy();
            return;
        }

        _calls.ControlAt(place)?.GameObject.Destroy();
        _calls.SetControl(place, Control);
    }

    private void RememberCall()
    {
        _label = _calls.LabelAt(_place!.Value);
        _number = _calls.CountEqualBefore(_place.Value);
        _callCount = _calls.Count;
    }
}
