namespace Game.Economy.Player.Levels;

/// <summary>Lookups over the level table, which ascends by respect and numbers its levels from 1 without gaps.</summary>
public sealed class LevelsData(IEnumerable<LevelPrototype> rows, IPlayerService player)
{
    private readonly LevelPrototype[] _rows = [.. rows];

    // Caches the last lookup, because the offline simulation looks up the same respect in each of its cycles.
    private (double Respect, LevelPrototype? Row) _lastByRespect = (double.NaN, null);

    public int MaxLevel => _rows.Length;

    public int GetLevel(double respect) => GetLevelByRespect(respect)?.Level ?? 0;

    public LevelPrototype? GetLevelByRespect(double respect)
    {
        if (respect != _lastByRespect.Respect) _lastByRespect = (respect, LastRowReachedBy(respect));
        return _lastByRespect.Row;
    }

    public LevelPrototype? GetPrototypeByLevel(int level)
    {
        if (level >= 1 && level <= _rows.Length && _rows[level - 1].Level == level) return _rows[level - 1];

        foreach (var row in _rows)
        {
            if (row.Level == level) return row;
        }

        Log.Error($"Prototype for Level {level} not found. {_rows.Length} Prototypes");
        return null;
    }

    public double GetRequiredRespectByLevel(int level) => GetPrototypeByLevel(level)?.CharLevelReq ?? 0;

    public bool IsMaxLevel() => IsMaxLevel(player.Level.CurrentValue);

    public bool IsMaxLevel(int level) => level >= MaxLevel;

    public float GetLevelProgress() => GetLevelProgress(player.Level.CurrentValue, player.Respect.Value);

    /// <summary>The progress from the level to the next. Below 0 when respect was lost, above 1 while a level-up popup waits.</summary>
    public float GetLevelProgress(int level, double respect)
    {
        if (IsMaxLevel(level)) return 1;

        var from = GetRequiredRespectByLevel(level);
        return (float)((respect - from) / (GetRequiredRespectByLevel(level + 1) - from));
    }

    public double GetHappinessDeclineRateByLevel(int level) => GetPrototypeByLevel(level)?.HappinessDeclineRate ?? 0;

    public double GetHappinessDeclineRateByRespect(double respect) => GetLevelByRespect(respect)?.HappinessDeclineRate ?? 0;

    private LevelPrototype? LastRowReachedBy(double respect)
    {
        var reached = 0;
        while (reached < _rows.Length && respect >= _rows[reached].CharLevelReq) reached++;
        return reached > 0 ? _rows[reached - 1] : null;
    }
}
