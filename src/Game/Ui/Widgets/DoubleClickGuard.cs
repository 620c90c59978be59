namespace Game.Ui.Widgets;

/// <summary>Ignores the second click of a double click. For buttons that turn into another button when clicked.</summary>
public sealed class DoubleClickGuard
{
    private const double Seconds = 0.4;

    private double _lastClick = double.NegativeInfinity;

    /// <summary>Call it when a click on something else has put a button under the pointer.</summary>
    public void NoteClick() => _lastClick = Time.UnscaledElapsed;

    /// <summary>Returns an action that does nothing if another click came less than 0.4 seconds earlier.</summary>
    public Action Once(Action action) => () =>
    {
        if (Time.UnscaledElapsed - _lastClick < Seconds) return;
        NoteClick();
        action();
    };
}
