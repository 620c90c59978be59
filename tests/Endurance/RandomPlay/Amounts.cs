/*
 * Throws a FaultException at the first impossible amount, text, position or save entry, with a
 * message that names it.
 */
using System.Text.RegularExpressions;

namespace Endurance.RandomPlay;

/// <summary>Looks for impossible numbers in the player's state, on the screen and in the save.</summary>
internal static partial class Amounts
{
    /// <summary>
    /// Also finds unfilled placeholders such as {0} and negative times such as -1:05 or 1:-5. A
    /// plain -5 passes.
    /// </summary>
    [GeneratedRegex(@"NaN|Infinity|∞|\{\d+\}|(^|\s)-\d+:\d\d|:-\d")]
    private static partial Regex BrokenText { get; }

    /// <summary>
    /// Takes up to 80 characters before the number along, to show where in the save it stands.
    /// </summary>
    [GeneratedRegex(@".{0,80}(NaN|Infinity)")]
    private static partial Regex BrokenEntry { get; }

    public static void CheckState(TestGame game)
    {
        var player = game.Player;
        Check("coins", game.Money.Value);
        Check("crystals", game.Crystals.Value);
        Check("knowledge", player.Knowledge.Value);
        Check("respect", player.Respect.Value);
        Check("health", player.HealthStat.Value);
        Check("happiness", player.HappinessStat.Value);
        Check("income", game.Income.IncomePerHour.CurrentValue);
    }

    public static void CheckTexts(World world)
    {
        foreach (var label in world.Canvas.GetAllInChildren<Label>())
        {
            if (label.ReadsTags && BrokenText.IsMatch(label.Text)) throw new FaultException($"{label.GameObject} reads '{label.Text}'.");
            var centre = label.GameObject.CanvasRect.Centre;
            var size = label.GameObject.Size;
            // One NaN or infinity makes the whole sum not finite, so a single test covers four
            // values.
            if (!float.IsFinite(centre.X + centre.Y + size.X + size.Y)) throw new FaultException($"{label.GameObject} lies at {centre}.");
        }
    }

    public static void CheckSave(TestGame game)
    {
        if (File.Exists(game.SavePath) && BrokenEntry.Match(File.ReadAllText(game.SavePath)) is { Success: true } entry)
            throw new FaultException($"The save holds {entry.Value}");
    }

    private static void Check(string what, double amount)
    {
        // Zero passes. NaN needs the first test, because NaN < 0 is false.
        if (!double.IsFinite(amount) || amount < 0) throw new FaultException($"The player's {what}: {amount}.");
    }
}
