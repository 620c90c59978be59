namespace Game.Progression.TutorialQuests;

/// <summary>The one task on the main screen's note: an opening sequence first, then short and long tasks in turn.</summary>
public interface ITutorialQuestService : IService
{
    /// <summary>One quest for each row of the table, in its order.</summary>
    IReadOnlyList<QuestBase> Quests { get; }

    /// <summary>The id of each claimed task, just before the task counts as claimed.</summary>
    Observable<string> QuestClaimed { get; }

    /// <summary>The reward of a short task increments it.</summary>
    ReactiveProperty<int> ShortQuestsClaimed { get; }

    /// <summary>The reward of a long task increments it.</summary>
    ReactiveProperty<int> LongQuestsClaimed { get; }

    /// <summary>Whether the note is shown.</summary>
    ReadOnlyReactiveProperty<bool> TutorialQuestEnabled { get; }

    Observable<Unit> ViewRefreshRequired { get; }

    /// <summary>The task to show. If there is none, a new one is chosen, which the caller has to start.</summary>
    QuestBase? GetCurrentQuest();

    /// <summary>Creates one of a task's rewards with the amount that a claim would pay, without paying it.</summary>
    IReward CreateReward(QuestBase quest, RewardPrototype prototype);

    void Claim(QuestBase quest);

    bool IsClaimed(string id);

    /// <summary>Drops the current task because its time ran out. It counts for the rotation as if it had been claimed.</summary>
    void ResetCurrentQuest();

    void Reset(string id);

    void Reset(QuestResetType type);
}
