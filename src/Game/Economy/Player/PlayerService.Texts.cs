namespace Game.Economy.Player;

public sealed partial class PlayerService
{
    public string DisplayName => _name.Trim() is { Length: > 0 } name ? name : SuggestedName;

    public string SuggestedName => (_gender == Gender.male ? Texts.ScreenStartNameM : Texts.ScreenStartNameF).Text;

    public string GetStatPercentageText(double value, BoosterType type)
    {
        var stat = Get(type) ?? throw new ArgumentOutOfRangeException(nameof(type), type, "This booster type acts on no stat");
        var percent = value * 100 / stat.GetMaxValue();
        return percent < 0.01f ? "<0.01" : percent.ToPercentOxaString();
    }

    public string GetStatDeclineRateString(CohortType type, bool withTime, bool withIcon) => type switch
    {
        CohortType.health => RateText(HealthStat.GetMaxValue(), BoosterType.Health, HealthDecline(), withTime, withIcon),
        CohortType.happiness => GetHappinessDeclineRateString(withTime, withIcon),
        _ => $"No Impl {type}",
    };

    public string GetHappinessDeclineRateString(bool withTime, bool withIcon, int level = LevelOfRespect)
    {
        // A percentage of that level's maximum: both the loss and the maximum grow with the level.
        var row = level == LevelOfRespect ? LevelPrototype : LevelsData.GetPrototypeByLevel(level) ?? LevelPrototype;
        var max = row.GetMaxValue(CohortType.happiness);
        return RateText(max, BoosterType.Happiness, GetHappinessDeclineRate(level), withTime, withIcon);
    }

    public string GetHappinessDeclineRateCurrentLevel() =>
        $"-{WholePercentPerHour(LevelPrototype.HappinessDeclineRate, HappinessStat.GetMaxValue())}%/{Const.Units.Time.HOURS}";

    private static string RateText(double max, BoosterType sprite, double declinePerCycle, bool withTime, bool withIcon)
    {
        var effect = declinePerCycle > 0 ? Const.RichSprites.SpriteEffect.Negative : Const.RichSprites.SpriteEffect.Positive;
        var icon = withIcon ? Const.RichSprites.GetSpriteName(sprite, effect).XmlTag : "";
        return $"{icon} {WholePercentPerHour(declinePerCycle, max)}%{(withTime ? $"/{Const.Units.Time.HOURS}" : "")}";
    }

    private static double WholePercentPerHour(double perCycle, double max) => Math.Round(Math.Abs(perCycle.PercentPerHour(max)));
}
