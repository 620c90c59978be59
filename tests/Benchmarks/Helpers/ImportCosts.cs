/*
 * Builds a large design reply in memory, then times how long it takes to parse it, generate its
 * objects under a root on the canvas and run one step of the world. The world is set up as an
 * editor that isn't playing.
 */
using System.Diagnostics;
using DesignImporter.Editor;
using Harness.DesignTool;

namespace Benchmarks.Helpers;

using Importer = global::DesignImporter.Editor.DesignImporter;

/// <summary>A large design from the design tool's reply to its objects.</summary>
internal static class ImportCosts
{
    private const int Rows = 1250;

    public static IEnumerable<Figure> Measure()
    {
        using var world = new World(new() { HasEditor = true, IsPlaying = false });
        var root = world.Canvas.AddChild(new GameObject("Design"));
        // Each row is a frame with an instance and two texts, so 1250 rows describe 5000 nodes
        // inside the outer frame.
        var rows = Enumerable.Range(0, Rows).Select(row => SampleDesign.Frame($"Row {row}", 0, row, 1080, 60, "LEFT_RIGHT", "TOP",
            SampleDesign.Instance("10:1", 0, row, "LEFT_RIGHT", "TOP"),
            SampleDesign.Text("Name", "Something", 0, row, 500, 60, "LEFT_RIGHT", "TOP", 40),
            SampleDesign.Text("Price", "40", 800, row, 200, 60, "RIGHT", "CENTER", 40))).ToArray();
        var reply = SampleDesign.Reply("1:1", SampleDesign.Frame("All", 0, 0, 1080, Rows, "LEFT", "TOP", rows));

        // The clock starts only now, which keeps the making of the sample out of the figure.
        var start = Stopwatch.GetTimestamp();
        var design = DesignJson.Read<DesignInfoReply>(reply).FirstBranch!.Document!;
        // Waits for the generation to end, as the step and the count need the finished design.
        new DesignNodeGenerator(new Importer(new DesignImporterSettings(), root)).GenerateNode(design, root).Wait();
        world.Step();
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        yield return new($"{design.GetCount():N0} nodes of a design, read and generated", seconds, "s", 1);
    }
}
