namespace Game.Economy.Income;

public sealed partial class MoneyGenerateService : IOxaCheatPage, IDUVO
{
    void IDUVO.Inspect()
    {
        ((IOxaCheatPage)this).InspectCheats();
        $"Income: {_incomePerInterval.Value:0.##}".DuvoLabel().Nl();
    }

    void IOxaCheatPage.InspectCheats()
    {
        PublishIncome();
        $"Total Income: {_incomePerInterval.Value.ToShortOxaString()}".DuvoLabel().Nl();
    }
}
