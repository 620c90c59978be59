namespace Game.App.States;

/// <summary>Holds the current state of the game.</summary>
public interface IGameStateService : IService
{
    Type CurrentGameState { get; }

    /// <summary>Requests a change, which the current state may refuse. Returns the state after the call, or null when refused.</summary>
    IGameState? ChangeState(IGameState? requested);
}

/// <summary>A state of the game. A new instance is created each time that the state is entered.</summary>
public interface IGameState
{
    void OnEnter() { }

    /// <summary>Returns the state to enter, or null to refuse the request.</summary>
    IGameState? Update(IGameState? requested);

    void OnExit() { }
}
