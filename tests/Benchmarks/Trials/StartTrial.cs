namespace Benchmarks.Trials;

/// <summary>From the launch until the main screen stands with all its pictures and its settings button has taken a tap.</summary>
internal sealed class StartTrial : Trial
{
    public const string Target = "Settings";

    protected override IEnumerable<Figure> Measure()
    {
        RunUntil(() => World.FindAll(Target).Count > 0);
        var button = World.Find(Target);
        RunUntil(() => World.CanReach(button) && Graphics.PicturesReady);

        var isAnswered = false;
        button.GetInChildren<Button>()!.Clicked.Add(() => isAnswered = true);
        Tap(button);
        RunUntil(() => isAnswered);
        return [Goal.Start.At(SecondsSinceLaunch)];
    }
}
