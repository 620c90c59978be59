namespace Game.App.States;

/// <summary>A state after which the time away has to be paid.</summary>
public abstract class GameStateWithOfflineIncome : IGameState
{
    [Inject] protected ILifeCycleService LifeCycle { get; private set; } = null!;

    public abstract void OnEnter();

    public abstract IGameState? Update(IGameState? requested);

    public virtual void OnExit() { }

    protected void CheckOfflineIncome() => LifeCycle.TakeAbsence();
}
