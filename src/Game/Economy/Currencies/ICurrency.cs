namespace Game.Economy.Currencies;

/// <summary>An amount that the player holds. It is never negative, infinite or NaN.</summary>
public interface ICurrency
{
    /// <summary>The current amount as a reactive value. Changes made through it count neither as earned nor as spent.</summary>
    ReactiveProperty<double> Current { get; }

    /// <summary>The current amount. Setting it adds or spends the difference.</summary>
    double Value { get; set; }

    Observable<double> Added { get; }

    /// <summary>The amounts actually taken; see <see cref="Spend"/>.</summary>
    Observable<double> Spent { get; }

    /// <summary>The total ever added.</summary>
    ReadOnlyReactiveProperty<double> LifeTime { get; }

    void Add(double amount);

    /// <summary>Takes the amount, or all there is if that is less. Callers check <see cref="IsEnough"/> first.</summary>
    void Spend(double amount);

    /// <summary>Overwrites the amount without counting as earned or spent.</summary>
    void Set(double amount);

    /// <summary>Sets the amount and <see cref="LifeTime"/> to 0.</summary>
    void Reset();

    bool IsEnough(double amount);
}
