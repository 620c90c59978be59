namespace Game.Economy.Income;

/// <summary>Plays through income cycles on copies of the two stats. It changes nothing and allocates nothing for a cycle.</summary>
internal sealed class OfflineSimulation(
    IPlayerService player, MoneyGeneratorBoosterSave boosters, int cycleSeconds, long time, double health, double happiness)
{
    private readonly Course _health = new(player.HealthStat, health);
    private readonly Course _happiness = new(player.HappinessStat, happiness);

    public OfflineIncomeData Run(int paidCycles, int unpaidCycles, double jobIncome)
    {
        double earned = 0, bestPossible = 0;
        for (var cycle = 0; cycle < paidCycles; cycle++)
        {
            var income = boosters.IncomeMultiplierAt(time) * jobIncome;
            Step();
            earned += income * player.HappinessStat.GetEfficiencyAt(_happiness.Value);
            bestPossible += income * player.HappinessStat.Cohort.MaxEfficiency;
            _health.CountChange();
            _happiness.CountChange();
        }

        RunUnpaid(unpaidCycles);
        return new OfflineIncomeData(earned, bestPossible, _happiness.Outcome(cycleSeconds), _health.Outcome(cycleSeconds));
    }

    private void RunUnpaid(int cycles)
    {
        var lastExpiration = boosters.LastExpiration();
        while (cycles-- > 0)
        {
            var (before, onlyPermanentBoosters) = ((_health.Value, _happiness.Value), time >= lastExpiration);
            Step();
            if (_health.Value == 0 && _happiness.Value == 0) return;

            // Nothing moved and no booster is left to run out, so every further cycle would repeat this one.
            if (onlyPermanentBoosters && before == (_health.Value, _happiness.Value))
            {
                _health.Stay(cycles);
                _happiness.Stay(cycles);
                return;
            }
        }
    }

    private void Step()
    {
        _health.Decline(player.CalculateHealthDeclineRate(boosters, time));
        _happiness.Decline(player.CalculateHappinessDeclineRate(boosters, time, _health.Value));
        time += cycleSeconds * TimeSpan.TicksPerSecond;
    }

    private sealed class Course(PlayerStat stat, double start)
    {
        private readonly double _start = start;

        // NaN equals nothing, so the first paid cycle always counts as a change.
        private double _lastCounted = double.NaN;
        private int _changedCycles;
        private int _fullCycles;

        public double Value { get; private set; } = start;

        public void Decline(double delta)
        {
            Value = stat.GetNewValue(Value, delta);
            Stay(cycles: 1);
        }

        public void Stay(int cycles)
        {
            if (stat.IsFullAt(Value)) _fullCycles += cycles;
        }

        public void CountChange()
        {
            if (Value != _lastCounted) _changedCycles++;
            _lastCounted = Value;
        }

        public OfflineIncomeData.Stat Outcome(double cycleSeconds) =>
            new(_start, TimeSpan.FromSeconds(_changedCycles * cycleSeconds), _start - Value, _fullCycles * cycleSeconds);
    }
}
