/*
 * Times an empty world first, then the same world with a page of controls drawn by Draw, and
 * reports the difference as the cost of the page. The steps depend on their order: the resting
 * time must be taken before the page is added, and the moving rows come last because they change
 * FirstRow. One GuiCosts instance keeps the texts, slider values and scroll offset from frame to
 * frame.
 */
using System.Diagnostics;

namespace Benchmarks.Helpers;

/// <summary>A page of a hundred controls: while nothing changes, and when a row appears above all others.</summary>
internal sealed class GuiCosts
{
    private const int Rows = 20;
    private const int Frames = 2000;

    /// <summary>
    /// One entry more than Rows, because Draw indexes from FirstRow, which may be 0, up to and
    /// including Rows.
    /// </summary>
    private readonly string[] _captions = [.. Enumerable.Range(1, Rows + 1).Select(row => $"Row {row}")];
    private readonly string[] _texts = [.. Enumerable.Range(1, Rows + 1).Select(row => $"Text {row}")];
    private readonly float[] _values = new float[Rows + 1];
    private readonly GuiContent _coin = new(Sprite.White, "A picture");
    private Vector2 _offset;

    public int FirstRow { get; set; } = 1;

    public static IEnumerable<Figure> Measure()
    {
        using var world = new World();
        var costs = new GuiCosts();
        var resting = TimeOf(world, Frames, _ => { });
        world.Canvas.AddChild(new GuiPage(costs.Draw));
        // An unrecorded round, so that the first layout and compilation don't count as the cost of
        // a resting page.
        TimeOf(world, Frames, _ => { });
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var showing = TimeOf(world, Frames, _ => { });
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        yield return new("100 controls of the GUI, called and laid out", showing - resting, "ms", 0.5);
        yield return new("100 controls of the GUI allocate", (double)allocated / Frames, "B", 1);
        // Alternates FirstRow between 0 and 1, so each frame shows 21 rows after 20 or the
        // reverse, and all lower rows shift.
        var moving = TimeOf(world, Frames / 20, frame => costs.FirstRow = frame % 2);
        yield return new("100 controls of the GUI, moved by a row", moving - resting, "ms");
    }

    /// <summary>Draws on an opaque ground that fills the screen.</summary>
    public void Draw() => Draw(scrolledBy: 0);

    public void Draw(float scrolledBy)
    {
        Gui.Scale = 2.5f;
        Gui.BeginArea(new Rect(0, 0, 432, 768), Gui.Skin.Area);
        _offset = Gui.BeginScrollView(_offset + new Vector2(0, scrolledBy));
        // Five controls a row: rows 1 to 20 make the hundred in the figures' names.
        for (var row = FirstRow; row <= Rows; row++)
        {
            Gui.BeginHorizontal();
            Gui.Label(_captions[row], Gui.Width(90));
            _texts[row] = Gui.TextField(_texts[row], Gui.MaxWidth(120));
            _values[row] = Gui.HorizontalSlider(_values[row], 0, 1, Gui.MaxWidth(100));
            Gui.Button("Reset");
            Gui.Button(_coin, Gui.Height(26));
            Gui.EndHorizontal();
        }

        Gui.EndScrollView();
        Gui.EndArea();
    }

    private static double TimeOf(World world, int frames, Action<int> beforeEach)
    {
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < frames; i++)
        {
            beforeEach(i);
            world.Step();
        }

        return Stopwatch.GetElapsedTime(start).TotalMilliseconds / frames;
    }
}
