using Newtonsoft.Json;

namespace Game.Economy.Currencies;

/// <summary>A currency; the save holds its amount and its lifetime total.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BaseCurrency : ICurrency
{
    private readonly Subject<double> _added = new();
    private readonly Subject<double> _spent = new();
    private readonly ReactiveProperty<double> _lifeTime = new();

    public BaseCurrency() { }

    public BaseCurrency(double startingValue)
    {
        SavedCurrent = startingValue;
        SavedLifeTime = startingValue;
    }

    public ReactiveProperty<double> Current { get; } = new();
    public ReadOnlyReactiveProperty<double> LifeTime => _lifeTime;
    public Observable<double> Added => _added;
    public Observable<double> Spent => _spent;

    public double Value
    {
        get => Current.Value;
        set
        {
            if (value > Value) Add(value - Value);
            else if (value < Value) Spend(Value - value);
        }
    }

#pragma warning disable IDE0052 // The getters are called by the JSON serializer.
    [JsonProperty("current"), SavedRange(0)]
    private double SavedCurrent { get => Value; set => Current.Value = value; }

    [JsonProperty("lifeTime")]
    private double SavedLifeTime { get => _lifeTime.Value; set => _lifeTime.Value = Sanitize(value); }
#pragma warning restore IDE0052

    public void Add(double amount)
    {
        if (amount <= 0 || !double.IsFinite(amount)) return;

        Set(Value + amount);
        SavedLifeTime += amount;
        _added.OnNext(amount);
    }

    public void Spend(double amount)
    {
        if (!(amount > 0))
        {
            Log.Error($"BaseCurrency Spent value is negative or 0 {amount}");
            return;
        }

        var taken = Math.Min(amount, Value);
        Set(Value - taken);
        _spent.OnNext(taken);
    }

    public void Set(double amount) => Current.Value = Sanitize(amount);

    public void Reset()
    {
        Set(0);
        _lifeTime.Value = 0;
    }

    public bool IsEnough(double amount) => amount <= Value;

    // NaN becomes 0 as well.
    private static double Sanitize(double amount) => amount > 0 ? Math.Min(amount, double.MaxValue) : 0;
}
