namespace Game.Economy.Player.Stats;

/// <summary>Health or happiness: a value between a guaranteed minimum and the level's maximum, rated in efficiency bands.</summary>
public sealed partial class PlayerStat(CohortType type, Cohort cohort, PlayerService owner, Func<bool> declineEnabled)
{
    private readonly Subject<double> _added = new();
    private readonly AnimatedValue _animatedFraction = new();

    public CohortType CohortType => type;
    public Cohort Cohort => cohort;
    public ReactiveProperty<double> ReactiveProperty { get; } = new();
    public ReactiveProperty<bool> ViewEnabled { get; } = new();

    /// <summary>The amounts added, also if the maximum left no room for them.</summary>
    public Observable<double> OnAdded => _added;

    public double Value
    {
        get => ReactiveProperty.Value;
        set
        {
            ReactiveProperty.Value = Clamp(value);
            owner.SetDirty();
        }
    }

    /// <summary>The share of the maximum below which the value never falls.</summary>
    public float MinFraction
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);

            // The setter raises the value to the new minimum.
            Value = Value;
        }
    }

    public double MinValue => GetMaxValue() * MinFraction;

    public float Fraction
    {
        get => (float)(Value / GetMaxValue());
        set
        {
            var fraction = Math.Clamp(value, 0, 1);
            if (fraction > Fraction) _added.OnNext(GetMaxValue() * (fraction - Fraction));
            Value = GetMaxValue() * fraction;
        }
    }

    public bool IsMaxed => IsFullAt(Value);

    /// <summary>The fraction that gauges show. It follows <see cref="Fraction"/> within a few frames.</summary>
    public AnimatedValue AnimatedFraction
    {
        get
        {
            _animatedFraction.TargetValue = Fraction;
            return _animatedFraction;
        }
    }

    public double GetMaxValue() => owner.LevelPrototype.GetMaxValue(type);

    public bool IsFullAt(double value) => Math.Abs(GetMaxValue() - value) < 1;

    public void Add(double amount)
    {
        Value += Math.Max(amount, 0);
        _added.OnNext(amount);
    }

    /// <summary>Does nothing until the stat's decline has been switched on.</summary>
    public void Subtract(double amount)
    {
        if (declineEnabled()) Value -= amount;
    }

    /// <param name="delta">Positive for a decline.</param>
    public void ApplyChange(double delta)
    {
        var amount = Math.Abs((float)delta);
        if (delta < 0) Add(amount);
        else Subtract(amount);
    }

    /// <summary>Returns the value after a decline by <paramref name="delta"/>, also while decline is switched off.</summary>
    public double GetNewValue(double current, double delta) => Clamp(current - delta);

    public float GetEfficiency() => GetStatEfficiency(Fraction);

    public float GetStatEfficiency(double fraction) => cohort.GetEfficiencyFrom(fraction);

    public float GetEfficiencyAt(double value) => GetStatEfficiency(value / GetMaxValue());

    public float GetAnimatedEfficiency() => GetStatEfficiency(AnimatedFraction.UpdateAndGet());

    public float GetNextFraction() => GetNextFractionFrom(Fraction);

    public float GetNextFractionFrom(double fraction) => cohort.GetNextFractionFrom(fraction);

    public float GetNextAnimatedFraction() => GetNextFractionFrom(AnimatedFraction.UpdateAndGet());

    public string ToStringWithSlash() => $"{Value.ToShortOxaString()}/{GetMaxValue().ToShortOxaString()}";

    private double Clamp(double value)
    {
        var max = GetMaxValue();
        var min = max * MinFraction;
        if (value > max) return max;

        // Not Math.Clamp, which would return NaN for NaN.
        return value >= min ? value : min;
    }
}
