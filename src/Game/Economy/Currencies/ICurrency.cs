namespace Game.Economy.Currencies;

/// <summary>An amount that the player holds. It is never negative, infinite or NaN.</summary>
public interface ICurrency
{
    ReactiveProperty<double> Current { get; }

    /// <summary>The current amount. Setting it adds or spends the difference.</summary>
    double Value { get; set; }

    Observable<double> Added { get; }

    /// <summary>The amounts actually taken; see <see cref="Spend"/>.</summary>
    Observable<double> Spent { get; }

    /// <summary>The total ever added.</summary>
    ReactiveProperty<double> LifeTime { get; }

    void Add(double amount);

    /// <summary>Takes the amount, or all there is if that is less. Callers check <see cref="IsEnough"/> first.</summary>
    void Spend(double amount);

    /// <summary>Overwrites the amount without counting as earned or spent.</summary>
    void Set(double amount);

    bool IsEnough(double amount);
}
