namespace Benchmarks.Trials;

/// <summary>
/// Measures the time from the start of the process until the first screen is complete and one of its buttons has handled a tap.
/// </summary>
internal sealed class StartTrial : Trial
{
    /// <summary>The name of the button on the main screen.</summary>
    public const string Target = "Settings";

    private const string NewPlayersTarget = "Start";

    protected override IEnumerable<Figure> Measure()
    {
        GameObject? button = null;
        RunUntil(() => (button = World.FindAll(Target).Concat(World.FindAll(NewPlayersTarget)).FirstOrDefault()) is not null);
        RunUntil(() => World.CanReach(button!) && Graphics.PicturesReady);

        var isClicked = false;
        button!.GetInChildren<Button>()!.Clicked.Add(() => isClicked = true);
        Tap(button);
        RunUntil(() => isClicked);
        return [Goal.Start.At(SecondsSinceLaunch)];
    }
}
