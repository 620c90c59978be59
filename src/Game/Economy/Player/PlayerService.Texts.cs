namespace Game.Economy.Player;

public sealed partial class PlayerService
{
    public string GetStatPercentageText(double value, BoosterType type)
    {
        var stat = Get(type) ?? throw new ArgumentOutOfRangeException(nameof(type), type, "This booster type acts on no stat");
        var percent = value * 100 / stat.GetMaxValue();
        return percent < 0.01f ? "<0.01" : percent.ToShortOxaString();
    }

    public string GetStatDeclineRateString(CohortType type, bool withTime, bool withIcon) => type switch
    {
        CohortType.health => RateText(HealthStat, BoosterType.Health, HealthDecline(), withTime, withIcon),
        CohortType.happiness => GetHappinessDeclineRateString(withTime, withIcon),
        _ => $"No Impl {type}",
    };

    public string GetHappinessDeclineRateString(bool withTime, bool withIcon, int level = LevelOfRespect) =>
        RateText(HappinessStat, BoosterType.Happiness, HappinessDecline(level), withTime, withIcon);

    public string GetHappinessDeclineRateCurrentLevel() =>
        $"-{PercentPerHour(HappinessStat, LevelPrototype.HappinessDeclineRate)}%/{Const.Units.Time.HOURS}";

    private static string RateText(PlayerStat stat, BoosterType sprite, double declinePerCycle, bool withTime, bool withIcon)
    {
        var effect = declinePerCycle > 0 ? Const.RichSprites.SpriteEffect.Negative : Const.RichSprites.SpriteEffect.Positive;
        var icon = withIcon ? Const.RichSprites.GetSpriteName(sprite, effect).XmlTag : "";
        return $"{icon} {PercentPerHour(stat, declinePerCycle)}%{(withTime ? $"/{Const.Units.Time.HOURS}" : "")}";
    }

    private static double PercentPerHour(PlayerStat stat, double perCycle) =>
        Math.Round(Math.Abs(perCycle * Const.Values.CYCLES_PER_HOUR) / stat.GetMaxValue() * 100);
}
