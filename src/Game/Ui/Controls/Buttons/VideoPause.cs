namespace Game.Ui.Controls.Buttons;

/// <summary>
/// Ignores clicks on video buttons for a second after a purchase or a claim. They can be meant for what was there before, and whoever has
/// bought "No more videos" sees no film that could be closed.
/// </summary>
public sealed class VideoPause
{
    private const float Seconds = 1;
    private const float ClickingOnSeconds = 0.7f;

    private double _end;

    public void Start() => _end = Time.UnscaledElapsed + Seconds;

    /// <summary>
    /// Whether the present click on that button is ignored. Then the button shakes. Unlike other reasons to ignore a click, this one comes
    /// before <see cref="Pointer.IsMeantFor"/>, so that the quick clicks after it are ignored too.
    /// </summary>
    public bool Refuses(KeyButton button)
    {
        if (Time.UnscaledElapsed >= _end) return false;

        // Whoever clicks on quickly has not yet seen what is there now.
        _end = Math.Max(_end, Time.UnscaledElapsed + ClickingOnSeconds);
        button.ShakeHead();
        return true;
    }
}
