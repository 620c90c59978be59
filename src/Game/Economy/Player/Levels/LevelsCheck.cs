namespace Game.Economy.Player.Levels;

/// <summary>The levels form one ladder, and each stat has the four bands that its gauge shows.</summary>
internal sealed class LevelsCheck : DataCheck
{
    // After a start, a value on a bound counts for the lower band. The bounds lie just below the quarters, so that a guaranteed 25% counts
    // for the upper one.
    private static readonly float[] Bounds = [0, 0.249f, 0.499f, 0.749f, 1];

    public override void Run(ResourceService tables, DataReport report)
    {
        LevelPrototype? below = null;
        foreach (var (level, check) in report.Rows(tables.LevelsPrototype))
        {
            check.Require(level.Level == (below?.Level ?? 0) + 1, "number the levels from 1, in order and without gaps");
            check.Require(below is null ? level.CharLevelReq == 0 : level.CharLevelReq > below.CharLevelReq,
                "the first level must need no respect and each further one more than the last");
            check.Require(level is { PotMaxHealth: > 0, PotMaxHappiness: > 0 }, "give both stats a maximum above 0");
            below = level;
        }

        CheckBands(CohortType.health, rising: false);
        CheckBands(CohortType.happiness, rising: true);

        void CheckBands(CohortType stat, bool rising)
        {
            var bands = tables.CohortPrototype.Data.Values.Where(band => band.Type == stat).OrderBy(band => band.From).ToList();
            var check = report.Row(tables.CohortPrototype.FileName, stat.ToString());
            check.Require(bands.Select(band => (band.From, band.To)).SequenceEqual(Bounds.Zip(Bounds.Skip(1))),
                $"write four bands with the bounds {string.Join(", ", Bounds)}");
            check.Require(bands.Exists(band => band.Efficiency == 1), "give one band the efficiency 1");
            var steps = bands.Zip(bands.Skip(1), (lower, higher) => higher.Efficiency - lower.Efficiency);
            check.Require(steps.All(step => rising ? step > 0 : step < 0),
                $"let the efficiency {(rising ? "rise" : "fall")} from band to band");
        }
    }
}
