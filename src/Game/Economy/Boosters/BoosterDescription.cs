using static Game.Economy.Boosters.BoosterType;

namespace Game.Economy.Boosters;

/// <summary>The line of rich text that tells what a story's booster does and for how long.</summary>
internal static class BoosterDescription
{
    public static string Of(InitializedBooster booster, string goodColor, string badColor, double maxValue)
    {
        var value = booster.State.Value;
        var (sign, good) = booster.Type switch
        {
            HealthDeclineMult or HappinessDeclineMult => ("", value <= 1),
            MoneyIncomeMult => ("", value > 1),
            MoneyOfflineMult => ("", value > 0),
            _ => (value > 0 ? "+" : "-", value > 0),
        };
        var sprite = Const.RichSprites.GetSpriteName(
            booster.Type, good ? Const.RichSprites.SpriteEffect.Positive : Const.RichSprites.SpriteEffect.Negative);
        var effect = $"{sign}{sprite} {Amount(booster.Type, value, maxValue)}".Colored(good ? goodColor : badColor);
        return $"{effect}{Const.RichSprites.Time} {booster.State.DurationSpan.ToOxaString(showZeroNum: true)}\n";
    }

    private static string Amount(BoosterType type, double value, double maxValue)
    {
        if (type is Health or Happiness)
            return $"{Math.Abs(value.PercentPerHour(maxValue)).ToPercentOxaString()}% / {Const.Units.Time.HOURS}";

        if (type is > Happiness and < None) return $"x{value}";

        Log.Error($"Unknown booster type {type}, returning default");
        return "";
    }
}
