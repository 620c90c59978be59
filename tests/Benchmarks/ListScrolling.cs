namespace Benchmarks;

/// <summary>A window of the game whose list is scrolled from end to end and back without a pause.</summary>
internal abstract class ListScrolling(string scene, int steps, string list) : WindowBenchmark
{
    private const float UnitsAFrame = 40;

    protected override void Build(Stage stage)
    {
        foreach (var step in stage.StepsOf(scene).Take(1 + steps)) step.Act();
    }

    protected override IEnumerable<Figure> MeasureMore()
    {
        var view = World.Find(list).Get<ScrollView>()!;
        var frames = Frames(() => view.JumpTo(MathF.Abs(Time.FrameCount * UnitsAFrame % (2 * view.MostOffset) - view.MostOffset)));
        yield return new Figure("95 in 100 frames while the list scrolls", frames.Slow, "ms", 16.7);
        yield return new Figure("  of a frame our own work", frames.MeanWork, "ms", 2);
    }
}

/// <summary>The longest list of the game: every job with all its skills.</summary>
internal sealed class CareerScrolling() : ListScrolling("CareerLate", steps: 2, "Ladder");

internal sealed class ShopScrolling() : ListScrolling("Shop", steps: 0, "Rungs");

internal sealed class FollowerScrolling() : ListScrolling("Feed", steps: 1, "Achievements/List");
