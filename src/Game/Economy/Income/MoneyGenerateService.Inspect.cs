namespace Game.Economy.Income;

public sealed partial class MoneyGenerateService : IOxaCheatPage
{
    void IOxaCheatPage.InspectCheats()
    {
        PublishIncome();
        $"Total Income: {_incomePerInterval.Value.ToShortOxaString()}".DuvoLabel().Nl();
    }
}
