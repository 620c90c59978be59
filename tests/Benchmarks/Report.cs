/*
 * Matches figures by name to print the goals beside the bare window's values, then everything that
 * no goal covers. Names are therefore the keys: if two figures share one, the lookup takes the
 * first.
 */
namespace Benchmarks;

/// <summary>Prints one table with the limits and one with all other figures.</summary>
internal static class Report
{
    public static void Print(List<Figure> game, List<Figure> bare)
    {
        // A goal without a figure gets NaN rather than being dropped, so its row still appears,
        // marked as not measured.
        var goals = Goal.All.Select(goal => Find(game, goal.Name) is { } found ? goal.At(found.Value) : goal.At(double.NaN)).ToList();
        Table("How fast", goals, bare);
        Table("In detail", game.Where(figure => Find(goals, figure.Name) is null), bare);
    }

    private static void Table(string title, IEnumerable<Figure> figures, List<Figure> bare)
    {
        Console.WriteLine($"\n{title,-66}{"bare window",12}{"the game",12}{"limit",12}");
        foreach (var figure in figures)
        {
            // Null means no limit or no counterpart, NaN no measurement; both leave the column
            // blank.
            string Text(double? value) => value is null or double.NaN ? "" : $"{value:0.##} {figure.Unit,-2}";
            var verdict = figure.IsOver ? "  OVER" : double.IsNaN(figure.Value) ? "  not measured" : "";
            var bareValue = Find(bare, figure.Name)?.Value;
            Console.WriteLine($"  {figure.Name,-64}{Text(bareValue),12}{Text(figure.Value),12}{Text(figure.Limit),12}{verdict}".TrimEnd());
        }
    }

    private static Figure? Find(List<Figure> figures, string name) => figures.Find(figure => figure.Name == name);
}
