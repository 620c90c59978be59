namespace Game.Economy.Income;

/// <summary>Multiplies the income of an absence in return for a video or cryptals. The income itself is already paid.</summary>
public sealed class OfflineIncomeMultiplier(ResourceService resources)
{
    public int TriplePrice => resources.Get(Const.Settings.WelcomeBack.TrippleIncomePrice);

    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    /// <summary>Pays what the multiplier adds, and returns the multiplied income.</summary>
    public double Multiply(double income, int times)
    {
        Money.Money.Add(income * (times - 1));
        return income * times;
    }

    /// <summary>Triples the income for cryptals. Returns false, and changes nothing, if there are too few.</summary>
    public bool TryTriple(double income, out double tripledIncome)
    {
        var crystals = Money.PremiumMoney;
        var isEnough = crystals.IsEnough(TriplePrice);
        tripledIncome = income;
        if (isEnough)
        {
            // Spend would count these crystals towards goals that ask the player to spend some.
            crystals.Set(crystals.Value - TriplePrice);
            tripledIncome = Multiply(income, 3);
        }

        Analytics.LogIncomeCryptoBoost((long)crystals.Value, isEnough);
        return isEnough;
    }
}
