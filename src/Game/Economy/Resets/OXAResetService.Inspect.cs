namespace Game.Economy.Resets;

public sealed partial class OXAResetService : IOxaCheatPage
{
    void IOxaCheatPage.InspectCheats()
    {
        if ("Reset Game".DuvoLabel("Reset the game?").ClickConfirm("ResetGame").Nl())
            ResetByType(ResetType.Default, GetResetComponents()).Forget();
    }
}
