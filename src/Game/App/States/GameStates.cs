namespace Game.App.States;

/// <summary>Before start-up.</summary>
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

/// <summary>The player is away; the absence is paid on the way out.</summary>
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

/// <summary>A video plays and the music keeps quiet.</summary>
public class RewardedVideoGameState : IGameState
{
    [Inject] private IMusicService Music { get; set; } = null!;

    public void OnEnter() => Music.Suspended = true;

    // The video is shown inside our own window, so leaving during it is an absence like any other.
    public IGameState? Update(IGameState? requested) => requested switch
    {
        GameplayGameState => new GameplayGameState(),
        OfflineGameGameState => new OfflineGameGameState(),
        _ => null,
    };

    public void OnExit() => Music.Suspended = false;
}
