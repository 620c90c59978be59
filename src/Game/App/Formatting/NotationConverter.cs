namespace Game.App.Formatting;

/// <summary>The text of every shown amount: "999", "1.5 K", "12.3 M".</summary>
public static class NotationConverter
{
    public static string FormatNumber(double value, int numCount = 3) => value.ToReadableString(numCount);
}
