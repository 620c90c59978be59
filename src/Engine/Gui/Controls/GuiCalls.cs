namespace Engine.Gui.Controls;

/// <summary>What tells the calls of a pass apart.</summary>
/// <param name="Text">The control's own text, tooltip or picture.</param>
/// <param name="TextBefore">The text before it in its row, which labels a field or slider.</param>
/// <param name="Subject">See <see cref="Gui.Subject"/>.</param>
internal readonly record struct GuiLabel(string? Text, string? TextBefore, int Subject);

/// <summary>
/// The calls of one kind in a container, and the controls that belong to them. The third call always gets the same control. Only controls
/// that the user holds are kept apart, in a <see cref="GuiHold"/>.
/// </summary>
internal sealed class GuiCalls
{
    private readonly List<GuiLabel> _labels = [];
    private readonly List<GuiControl?> _controls = [];
    private int _shownCount;

    /// <summary>How many calls there were in this pass or, between two passes, in the last one.</summary>
    public int Count => _labels.Count;

    public void Clear() => _labels.Clear();

    /// <returns>The place of the call.</returns>
    public int Add(in GuiLabel label)
    {
        _labels.Add(label);
        return _labels.Count - 1;
    }

    public GuiLabel LabelAt(int place) => _labels[place];

    /// <summary>How many calls before this one have the same label.</summary>
    public int CountEqualBefore(int place)
    {
        var label = _labels[place];
        var count = 0;
        for (var i = 0; i < place; i++)
            if (_labels[i] == label) count++;
        return count;
    }

    public GuiControl? ControlAt(int place) => place < _controls.Count ? _controls[place] : null;

    public void SetControl(int place, GuiControl? control)
    {
        while (_controls.Count <= place) _controls.Add(null);
        _controls[place] = control;
    }

    public int PlaceOf(GuiControl control) => _controls.IndexOf(control);

    /// <summary>Moves the control that matches to this place, if it is at a later one.</summary>
    public void MoveForward(int place, Predicate<GuiControl> match)
    {
        var index = _controls.FindIndex(control => control is not null && match(control));
        if (index > place) (_controls[place], _controls[index]) = (_controls[index], _controls[place]);
    }

    /// <summary>Hides the controls that were shown in the last pass and not called in this one.</summary>
    public void HideUncalled()
    {
        for (var i = Count; i < _shownCount; i++) ControlAt(i)?.Active = false;
        _shownCount = Count;
    }
}
