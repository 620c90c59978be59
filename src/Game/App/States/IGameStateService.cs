namespace Game.App.States;

/// <summary>Holds the one state that the game is in.</summary>
public interface IGameStateService : IService
{
    Type CurrentGameState { get; }

    /// <summary>Asks the current state for a change; returns the state after the call, or null when it refused.</summary>
    IGameState? ChangeState(IGameState? requested);
}

/// <summary>One stay in a state of the game.</summary>
public interface IGameState
{
    void OnEnter() { }

    /// <summary>Returns the state to enter, or null to refuse the request.</summary>
    IGameState? Update(IGameState? requested);

    void OnExit() { }
}
