namespace Game.App.States;

/// <inheritdoc cref="IGameStateService"/>
public sealed partial class GameStateService(DiContainer container) : IGameStateService
{
    private IGameState _gameState = new EmptyGameState();

    public Type CurrentGameState => _gameState.GetType();

    public IGameState? ChangeState(IGameState? requested)
    {
        if (requested == _gameState) return _gameState;
        if (_gameState.Update(requested) is not { } next) return null;

        // Guarded, because an exception here would leave the game in the old state for good.
        Log.Guard(_gameState.OnExit, _gameState);
        _gameState = container.Inject(next);
        next.OnEnter();
        return _gameState;
    }
}
