namespace Game.Ui.Widgets;

/// <summary>For buttons that turn into others under the pointer: the second half of a double click is not a new wish.</summary>
public sealed class DoubleClickGuard
{
    private const double Seconds = 0.4;

    private double _lastClick = double.NegativeInfinity;

    /// <summary>For buttons that a click elsewhere has just brought under the pointer.</summary>
    public void NoteClick() => _lastClick = Time.UnscaledElapsed;

    public Action Once(Action action) => () =>
    {
        if (Time.UnscaledElapsed - _lastClick < Seconds) return;
        NoteClick();
        action();
    };
}
