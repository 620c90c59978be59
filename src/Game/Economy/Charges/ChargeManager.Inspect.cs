namespace Game.Economy.Charges;

public sealed partial class ChargeManager : IOxaCheatPage
{
    void IOxaCheatPage.InspectCheats()
    {
        if ("Refresh All Charges".DuvoLabel().Click().Nl()) Reset();
        "Spending Charges".DuvoLabel().ToggleIcon(ref _shouldSpendCharges).Nl();
    }
}
