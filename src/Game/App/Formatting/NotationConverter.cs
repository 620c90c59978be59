namespace Game.App.Formatting;

/// <summary>Formats every amount that players see: "999", "1.5 K", "12.3 M".</summary>
public static class NotationConverter
{
    public static string FormatNumber(double value, int numCount = 3) => value.ToReadableString(numCount);
}
