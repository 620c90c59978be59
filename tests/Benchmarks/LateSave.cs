using System.Globalization;
using System.Text.RegularExpressions;

namespace Benchmarks;

/// <summary>The save of a simulated player at level 55. An earlier build wrote it, so such builds can be measured with it too.</summary>
internal static partial class LateSave
{
    private static readonly DateTime SavedAt = new(2026, 7, 25, 18, 10, 1);

    /// <summary>Moves all times in the save, so that the player left it that long ago, with everything running that ran then.</summary>
    public static string After(TimeSpan absence)
    {
        // The game saves local times.
        var shift = DateTime.Now - absence - SavedAt;
        var save = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Level55.txt"));
        save = Date().Replace(save, date => DateTime.Parse(date.Value, CultureInfo.InvariantCulture).Add(shift).ToString("s"));
        return Ticks().Replace(save, ticks => $"{long.Parse(ticks.Value) + shift.Ticks}");
    }

    [GeneratedRegex(@"2026-\d\d-\d\dT\d\d:\d\d:\d\d")]
    private static partial Regex Date();

    [GeneratedRegex(@"\b639\d{15}\b")]
    private static partial Regex Ticks();
}
