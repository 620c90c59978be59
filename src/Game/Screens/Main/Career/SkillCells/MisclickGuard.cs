namespace Game.Screens.Main.Career.SkillCells;

/// <summary>
/// Lets a button that takes the place of another ignore the clicks that were meant for that one. <see cref="DoubleClickGuard"/> ignores
/// only the second click of a double click.
/// </summary>
public sealed class MisclickGuard
{
    private const float Seconds = 1;

    private double _until;

    public void Start() => _until = Time.UnscaledElapsed + Seconds;

    /// <summary>Each ignored click extends the time, so that a series of quick clicks is ignored until it ends.</summary>
    public bool IgnoresClick()
    {
        if (Time.UnscaledElapsed >= _until) return false;
        Start();
        return true;
    }
}
