using static Tarnwick.Inspect.duvo;

namespace Game.Progression.Achievements;

public sealed partial class AchievementsService : IDUVO
{
    private List<AchievementStateBase>? _shownStates;

    private CollectionInspectorMeta StatesMeta => field ??= CollectionInspectorMeta.Fixed("Achievements");

    void IDUVO.Inspect()
    {
        if ("Reset All".DuvoLabel("Nothing is achieved any more").Click().Nl()) Reset();
        $"Achivement Rewards Enabled: {Config.AchivementRewards}".DuvoLabel().Nl();
        if ("Force Grant All Rewards".DuvoLabel("Pay the rewards of all achievements, reached or not").Click().Nl())
        {
            foreach (var state in _states.Values) Rewards.Grant(state.Prototype.Rewards, RewardSource.Achivement);
            _unlocked.OnNext("Test Grant Rewards");
        }

        if (_shownStates?.Count != _states.Count) _shownStates = [.. _states.Values];
        if (!StatesMeta.Edit_List(_shownStates).Nl()) return;

        // What was taken back can be completed, announced and paid again.
        _displayedAchievements.RemoveAll(IsOpen);
        _grantedRewards.RemoveAll(IsOpen);
        _waiting.RemoveAll(IsOpen);
        bool IsOpen(string id) => _states.TryGetValue(id, out var state) && !state.IsCompleted;
    }
}
