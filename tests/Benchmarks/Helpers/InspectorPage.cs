/*
 * Renders a page of inspector controls in an otherwise empty world and reports the mean time of a
 * world step, so the figure includes the step's own small cost. Inspect is run through the
 * window's Render call, and its arrays carry the edited values from one pass to the next.
 */
using System.Diagnostics;
using static Tarnwick.Inspect.duvo;

namespace Benchmarks.Helpers;

/// <summary>A developer page with 100 controls.</summary>
internal sealed class InspectorPage : IDUVO
{
    private const int Rows = 20;
    private const int Passes = 1000;
    private const double LimitMilliseconds = 0.5;

    private readonly int[] _numbers = new int[Rows];
    private readonly bool[] _flags = new bool[Rows];

    /// <summary>What a pass costs with its layout, in a world with nothing else.</summary>
    public static IEnumerable<Figure> Measure()
    {
        using var world = new World();
        var window = new GameView.Window(2.5f);
        var page = new InspectorPage();
        world.Canvas.AddChild(new GuiPage(() => window.Render(page, "Page")));
        // Two steps before the clock starts keep the first layout out of the mean.
        world.Run(2);
        var start = Stopwatch.GetTimestamp();
        for (var pass = 0; pass < Passes; pass++) world.Step();
        yield return new("a pass of the inspector", Stopwatch.GetElapsedTime(start).TotalMilliseconds / Passes, "ms", LimitMilliseconds);
    }

    public void Inspect()
    {
        // Label, number, toggle and two clickable controls make five a row, so 20 rows give 100.
        for (var row = 0; row < Rows; row++)
        {
            "Number".DuvoLabel(90).Write();
            Edit(ref _numbers[row], 100);
            Toggle(ref _flags[row]);
            "Reset".DuvoLabel().Click();
            PageIcon.Copy.Click("Copy the number").Nl();
        }
    }
}
