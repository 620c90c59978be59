namespace Benchmarks.Trials;

/// <summary>
/// Measures the time from the start of the process until the main screen is complete and its settings button has handled a tap.
/// </summary>
internal sealed class StartTrial : Trial
{
    public const string Target = "Settings";

    protected override IEnumerable<Figure> Measure()
    {
        RunUntil(() => World.FindAll(Target).Count > 0);
        var button = World.Find(Target);
        RunUntil(() => World.CanReach(button) && Graphics.PicturesReady);

        var isClicked = false;
        button.GetInChildren<Button>()!.Clicked.Add(() => isClicked = true);
        Tap(button);
        RunUntil(() => isClicked);
        return [Goal.Start.At(SecondsSinceLaunch)];
    }
}
