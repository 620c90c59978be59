namespace Game.Economy.Resets;

public sealed partial class OXAResetService : IOxaCheatPage, IDUVO
{
    [Inject] private IViewService Views { get; set; } = null!;
    [Inject] private IAchievementsService Achievements { get; set; } = null!;

    void IDUVO.Inspect() => ((IOxaCheatPage)this).InspectCheats();

    void IOxaCheatPage.InspectCheats()
    {
        if ("Reset Game".DuvoLabel("Reset the game?").ClickConfirm("ResetGame").Nl()) StartOver().Forget();
    }

    private async Task StartOver()
    {
        await ResetByType(ResetType.Default, GetResetComponents());

        // The followers stay, but a banner that still waits would tell of the old progress.
        Achievements.TryGetNotificationRequest(out _);

        // The reset has removed the character, without which the main screen cannot be played.
        await Views.Show(ViewType.SelectCharacterWindowView, clearStack: true);
    }
}
