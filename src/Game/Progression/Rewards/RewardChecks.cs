namespace Game.Progression.Rewards;

/// <summary>Data checks for the tables whose rows pay rewards.</summary>
public static class RewardChecks
{
    /// <summary>Every reward has a known class, can read its value and has something to show.</summary>
    /// <param name="areSized">Whether the table's service calls <see cref="RandomReward.SetReward"/>. Only that of the tasks does.</param>
    public static void ShownRewards(this RowCheck check, IEnumerable<RewardPrototype> rewards, bool areSized = false)
    {
        foreach (var row in rewards.Where(row => check.Kind<IReward>(row.Type)))
        {
            var reward = DiFactory<IReward>.Create(row.Type)!;
            if (!check.Succeeds(() => reward.Initialize(row.Value), $"{row.Type} cannot read '{row.Value}'")) continue;
            if (reward is RandomReward) check.Require(areSized, $"{row.Type} is sized by a task's goal; use a kind with a fixed amount");
            else check.Require(reward.Info is not null, $"{row.Type} has nothing to show; use another kind");
        }
    }
}
