/*
 * Times one label through ever warmer stages: first measuring, first glyph, a whole alphabet, then
 * a counter that changes. The figures are yielded lazily from the same label, so their order
 * matters: an earlier drawing would take the first-use cost out of a later figure.
 */
using System.Diagnostics;

namespace Benchmarks.Helpers;

/// <summary>Measures the time for text at the start of the program, and in a frame in which a number changes.</summary>
internal static class TextCosts
{
    private const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ abcdefghijklmnopqrstuvwxyz 0123456789";
    private const int Changes = 5000;

    public static IEnumerable<Figure> Measure()
    {
        using var world = new World();
        var label = world.Canvas.AddChild(new Label("a", new TextStyle(36) { Lettering = Lettering.Fat, TabularDigits = true }));
        yield return new Figure("first text measured", Milliseconds(() => _ = label.PreferredWidth), "ms");
        yield return new Figure("first glyph rasterised", Milliseconds(() => Draw("a")), "ms");
        yield return new Figure("a fat alphabet rasterised", Milliseconds(() => Draw(Letters)), "ms");
        var changing = Milliseconds(() => Enumerable.Range(0, Changes).ToList().ForEach(number => Draw($"{number} K")));
        // Milliseconds for all changes become microseconds for one: 100 ms over 5000 changes is 20
        // µs.
        yield return new Figure("a counter changed and rebuilt", changing * 1000 / Changes, "µs");

        void Draw(string text)
        {
            label.Text = text;
            // Reading the mesh makes the label build it within the measured time.
            _ = label.Mesh;
        }
    }

    private static double Milliseconds(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
