namespace Game.Economy.Currencies;

public sealed partial class MoneyService : IOxaCheatPage, IDUVO
{
    void IDUVO.Inspect() => ((IOxaCheatPage)this).InspectCheats();

    void IOxaCheatPage.InspectCheats()
    {
        InspectAmount(Money, "Money");
        InspectAmount(PremiumMoney, "Premium Currency");
    }

    private static void InspectAmount(ICurrency currency, string name)
    {
        currency.Current.Inspect(name);
        if ("+100".DuvoLabel().Click()) currency.Add(100);
        if ("x2".DuvoLabel().Click()) currency.Set(currency.Value * 2);
        duvo.Nl();
    }
}
