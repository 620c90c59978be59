namespace Game.Economy.Player.Stats;

/// <summary>The efficiency bands of one stat. A value exactly between two bands belongs to the band that the last call found.</summary>
public sealed partial class Cohort
{
    private readonly CohortPrototype[] _bands;
    private int _index;

    public Cohort(IEnumerable<CohortPrototype> bands)
    {
        _bands = [.. bands.OrderBy(band => band.From)];
        if (_bands.Length == 0)
        {
            Log.Error("cohort.json: a stat has no band, so its level has no effect; add rows for both health and happiness");
            _bands = [new CohortPrototype { To = 1, Efficiency = 1 }];
        }

        MaxEfficiency = _bands.Max(band => band.Efficiency);
    }

    /// <summary>The bands, from the emptiest to the fullest.</summary>
    public IReadOnlyList<CohortPrototype> Prototypes => _bands;

    public int Count => _bands.Length;
    public double MaxEfficiency { get; }

    public CohortPrototype CurrentCohort(double fraction)
    {
        if (fraction < _bands[_index].From)
        {
            while (_index > 0 && fraction < _bands[_index].From) _index--;
        }
        else
        {
            while (_index < _bands.Length - 1 && fraction > _bands[_index].To) _index++;
        }

        return _bands[_index];
    }

    public float GetEfficiencyFrom(double fraction) => CurrentCohort(fraction).Efficiency;

    /// <summary>The upper bound of the band after the fraction's own, or of the last band.</summary>
    public float GetNextFractionFrom(double fraction)
    {
        // Sets _index to the fraction's band.
        CurrentCohort(fraction);
        return _bands[Math.Min(_index + 1, _bands.Length - 1)].To;
    }
}
