namespace Game.App.States;

/// <summary>Runs the start-up sequence, from the loading window to the first screen.</summary>
public class BootstrapGameState : GameStateWithOfflineIncome
{
    private bool _isLoadingDone;

    [Inject] private ILoadingService Loading { get; set; } = null!;
    [Inject] private IGameStateService GameState { get; set; } = null!;

    public override void OnEnter() => LoadingCycle().Forget();

    public override IGameState? Update(IGameState? requested) =>
        _isLoadingDone && requested is GameplayGameState ? new GameplayGameState() : null;

    private async Task LoadingCycle()
    {
        await Wait.Until(() => Loading.IsFinished);
        _isLoadingDone = true;
        GameState.ChangeState(new GameplayGameState());
        CheckOfflineIncome();
    }
}
