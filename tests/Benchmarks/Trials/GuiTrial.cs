/*
 * Puts a page of a hundred GUI controls over the started game, lets it warm up for 120 frames,
 * then records it at rest and while scrolling.
 */
using Benchmarks.Helpers;

namespace Benchmarks.Trials;

/// <summary>A page of a hundred controls over the running game.</summary>
internal sealed class GuiTrial : Trial
{
    private const float ScrolledUnitsAFrame = 3;

    protected override IEnumerable<Figure> Measure()
    {
        RunUntil(() => GameApp.HasStarted);
        var page = new GuiCosts();
        var step = 0f;
        World.Canvas.AddChild(new GuiPage(() => page.Draw(Gui.Event.Type == GuiEventType.Repaint ? step : 0)));
        Record(Paced(120));
        var resting = Record(Paced(300));
        // The direction changes every 60 frames: frames 0 to 59 scroll by 3 each, frames 60 to 119
        // by -3, which undoes the 180 units.
        var scrolling = Record(Paced(300), frame => step = frame / 60 % 2 == 0 ? ScrolledUnitsAFrame : -ScrolledUnitsAFrame);
        yield return new("100 controls of the GUI over the game: a frame", resting.Mean, "ms");
        yield return new("  our own work in it, drawing calls included", resting.MeanWork, "ms");
        yield return new("  95 in 100 frames while they scroll", scrolling.Slow, "ms");
    }
}
