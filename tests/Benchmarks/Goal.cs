/*
 * Pairs the name and unit of each figure with its limit, and At makes a Figure of a measured
 * value. Figure.IsOver also counts a value equal to the limit as over, so a limit of 1 B allows no
 * whole byte.
 */
namespace Benchmarks;

/// <summary>The limits for the game's speed, for a release build at 540x960 with software OpenGL.</summary>
internal sealed record Goal(string Name, string Unit, double Limit)
{
    /// <summary>
    /// Two leading spaces set a name under the one before it, so the order in All matters.
    /// </summary>
    public static readonly Goal
        Start = new("start until the game reacts to a tap", "s", 1.5),
        PublishedStart = new("  when published", "s", 1),
        Memory = new("memory (PSS) on the main screen", "MB", 200),
        MemoryAfterAll = new("  after every window was open", "MB", 200),
        Frame = new("a frame of the main screen", "ms", 10),
        Scrolling = new("95 in 100 frames while a list scrolls", "ms", 16.7),
        Changing = new("  while a window changes", "ms", 16.7),
        OwnWork = new("our own work in a frame, with the calls of OpenGL", "ms", 2),
        Allocated = new("  allocated by 95 in 100 frames while no text changes", "B", 1),
        ThirtyDays = new("calculating thirty days away", "ms", 50);

    /// <summary>
    /// A goal added above is missing from All until it is listed here too.
    /// </summary>
    public static Goal[] All => [Start, PublishedStart, Memory, MemoryAfterAll, Frame, Scrolling, Changing, OwnWork, Allocated, ThirtyDays];

    public Figure At(double value) => new(Name, value, Unit, Limit);
}
