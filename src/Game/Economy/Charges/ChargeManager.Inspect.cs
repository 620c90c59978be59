namespace Game.Economy.Charges;

public sealed partial class ChargeManager : IOxaCheatPage, IDUVO
{
    void IDUVO.Inspect() => ((IOxaCheatPage)this).InspectCheats();

    void IOxaCheatPage.InspectCheats()
    {
        if ("Refresh All Charges".DuvoLabel("Fill up the videos and all else that is used up").Click().Nl()) Reset();
        "Spending Charges".DuvoLabel().ToggleIcon(ref _shouldSpendCharges).Nl();
    }
}
