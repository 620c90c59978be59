using Game.Screens.Main.WelcomeBack;

namespace Game.App.States;

/// <summary>A state after which the offline income may have to be paid.</summary>
public abstract class GameStateWithOfflineIncome : IGameState
{
    [Inject] protected ILifeCycleService LifeCycle { get; private set; } = null!;
    [Inject] protected IViewService Views { get; private set; } = null!;
    [Inject] protected IPlayerService Player { get; private set; } = null!;
    [Inject] private ITimeSkipService TimeSkips { get; set; } = null!;
    [Inject] private IMoneyGeneratorService Income { get; set; } = null!;
    [Inject] private IJobsService Jobs { get; set; } = null!;
    [Inject] protected ITutorialService Tutorials { get; private set; } = null!;

    public abstract void OnEnter();

    public abstract IGameState? Update(IGameState? requested);

    public virtual void OnExit() { }

    protected void CheckOfflineIncome()
    {
        if (!LifeCycle.TakeAbsence() || !Player.IsCharacterCreated) return;

        var wasLongAway = LifeCycle.IsWelcomeBackRequired();
        TimeSkips.OfflineSkip(LifeCycle.OfflineSpan);
        if (!wasLongAway || Jobs.CurrentJob.CurrentValue is null || !Tutorials.IsFinished(RowIds.Tutorials.Boosters)) return;

        if (Tutorials.TutorialIsRun)
        {
            Log.Info("Welcome back is cancelled by Tutorial");
            return;
        }

        // One report for all absences until it is seen: the player may look in ten times, and the computer may wake up in the night.
        if (Views.FindQueuedPopup<WelcomeBackWindowView.Data>() is { } waiting) waiting.Add(LifeCycle.OfflineSpan, Income.GetOfflineData());
        else Views.QueuePopup(new WelcomeBackWindowView.Data { OfflineSpan = LifeCycle.OfflineSpan, Income = Income.GetOfflineData() });
    }
}
