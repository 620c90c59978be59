namespace Game.App.States;

/// <summary>The state before start-up.</summary>
public class EmptyGameState : IGameState
{
    public IGameState? Update(IGameState? requested) => requested is BootstrapGameState ? new BootstrapGameState() : null;
}

/// <summary>The game is being played.</summary>
public class GameplayGameState : IGameState
{
    public IGameState? Update(IGameState? requested) => requested switch
    {
        OfflineGameGameState => new OfflineGameGameState(),
        RewardedVideoGameState => new RewardedVideoGameState(),
        _ => null,
    };
}

/// <summary>The player is away. Leaving this state pays the offline income.</summary>
public class OfflineGameGameState : GameStateWithOfflineIncome
{
    [Inject] private IVersionService Versions { get; set; } = null!;

    public override void OnEnter()
    {
        LifeCycle.SaveLogoutTime();
        Versions.UpdateVersion();
    }

    public override IGameState? Update(IGameState? requested) => requested is GameplayGameState ? new GameplayGameState() : null;

    public override void OnExit() => CheckOfflineIncome();
}

/// <summary>A rewarded video is playing, without music.</summary>
public class RewardedVideoGameState : IGameState
{
    [Inject] private IMusicService Music { get; set; } = null!;

    public void OnEnter() => Music.Suspended = true;

    // The video is shown in the game's own window, so the player can leave during it as at any other time.
    public IGameState? Update(IGameState? requested) => requested switch
    {
        GameplayGameState => new GameplayGameState(),
        OfflineGameGameState => new OfflineGameGameState(),
        _ => null,
    };

    public void OnExit() => Music.Suspended = false;
}
