namespace Game.Progression.InvestGoals;

/// <summary>The investment goals, at most one of each kind.</summary>
public interface IInvestGoalService : IQuestService
{
    /// <summary>The tab on which the investments were left.</summary>
    int CurrentGoalTab { get; set; }

    /// <summary>A goal was claimed; the value tells whether it succeeded.</summary>
    Observable<bool> Claimed { get; }

    /// <summary>Other code can announce a speed-up here; the service itself publishes nothing.</summary>
    Subject<QuestState> SpedUp { get; }

    /// <summary>Whether a tutorial has promised that the next goal succeeds.</summary>
    bool NextQuestAutoSucceeds { get; set; }

    bool AnyHasState(QuestState state);

    /// <summary>Pays a completed goal. False when it is not completed or has failed.</summary>
    bool TryClaim(InvestGoal goal);

    bool HasChanceOfFail(OxaStatType stat);
}
