namespace Game.Economy.Player;

public sealed partial class PlayerService
{
    private const int LevelOfRespect = -1;

    private double JobHealthDecline => Jobs.CurrentJob.CurrentValue?.HealthDeclineRate ?? 0;

    public PlayerStat? Get(BoosterType type) => type switch
    {
        BoosterType.Health or BoosterType.HealthDeclineMult => HealthStat,
        BoosterType.Happiness or BoosterType.HappinessDeclineMult => HappinessStat,
        _ => null,
    };

    public PlayerStat? GetStat(CohortType type)
    {
        if (type is CohortType.health or CohortType.happiness) return type == CohortType.health ? HealthStat : HappinessStat;

        Log.Error("Stat not implemented");
        return null;
    }

    public double GetStatEfficiency(CohortType type) => GetStat(type)?.GetEfficiency() ?? 0;

    public double GetStatEfficiency(CohortType type, double value) => GetStat(type)?.GetEfficiencyAt(value) ?? 0;

    public void EnableStatDecline()
    {
        EnableHealthDecline();
        EnableHappinessDecline();
    }

    public void EnableHealthDecline() => _healthDeclineEnabled = true;

    public void EnableHappinessDecline() => _happinessDeclineEnabled = true;

    public void UpdateStatChangePerCycle() => ApplyStatsChange(HealthDecline(), GetHappinessDeclineRate(LevelOfRespect));

    public void ApplyStatsChange(double healthDelta, double happinessDelta)
    {
        if (!_profileActivated) return;

        HealthStat.ApplyChange(healthDelta);
        HappinessStat.ApplyChange(happinessDelta);
    }

    public double GetDeclineRate(CohortType type, int cycles)
    {
        if (type is CohortType.health or CohortType.happiness)
            return cycles * (type == CohortType.health ? HealthDecline() : GetHappinessDeclineRate(LevelOfRespect));

        Log.Error(TwLog.CaseNotImplemented(type, nameof(GetDeclineRatePerHour)));
        return 0;
    }

    public double GetDeclineRatePerHour(CohortType type) => GetDeclineRate(type, Const.Values.CYCLES_PER_HOUR);

    public double GetHappinessDeclineRate(int level) =>
        Boosters.BoostValue(BoosterType.HappinessDeclineMult) * (HealthStat.GetEfficiency() * LevelHappinessDecline(level))
        - Boosters.BoostValue(BoosterType.Happiness);

    public double CalculateHealthDeclineRate(MoneyGeneratorBoosterSave boosters, long time) =>
        boosters.HealthDeclineAt(time, JobHealthDecline);

    public double CalculateHappinessDeclineRate(MoneyGeneratorBoosterSave boosters, long time, double health) =>
        boosters.HappinessDeclineAt(time, HealthStat.GetEfficiencyAt(health) * LevelHappinessDecline(LevelOfRespect));

    private double HealthDecline() =>
        JobHealthDecline * Boosters.BoostValue(BoosterType.HealthDeclineMult) - Boosters.BoostValue(BoosterType.Health);

    private double LevelHappinessDecline(int level) => level == LevelOfRespect
        ? LevelsData.GetHappinessDeclineRateByRespect(Respect.Value)
        : LevelsData.GetHappinessDeclineRateByLevel(level);
}
