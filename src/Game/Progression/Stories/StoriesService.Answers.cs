namespace Game.Progression.Stories;

public abstract partial class StoriesService
{
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IBoosterService Boosters { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IAdService Ads { get; set; } = null!;
    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private IPlayerService Player { get; set; } = null!;

    public void StartActionSelectAsync(StoryEventPrototype story, StoryActionPrototype option, Action<StoryResult?> onDone)
    {
        if (option.PriceType == OxaStatType.Ad) Ads.TryShowAdVideoAndGiveReward(AdPlacement.StoriesOption, Finish);
        else Finish(TryPay(option));

        void Finish(bool isPaid)
        {
            var result = isPaid ? Complete(story, option) : null;
            Log.Guard(() => onDone(result), story.ID);
            if (isPaid || option.PriceType == OxaStatType.Ad) _version.Value++;
        }
    }

    // Changes the value directly and not with ICurrency.Spend, because a story's price does not count as spending.
    private bool TryPay(StoryActionPrototype option)
    {
        if (GetProperty(option.PriceType) is not { } owned) return true;
        if (owned.Value < option.PriceValue) return false;
        owned.Value -= option.PriceValue;
        return true;
    }

    private ReactiveProperty<double>? GetProperty(OxaStatType type)
    {
        var property = type.HeldIn(Player, Money);
        if (property is null && type is not (OxaStatType.Other or OxaStatType.None)) Log.Error($"{type} price is not implemented");
        return property;
    }

    private StoryResult Complete(StoryEventPrototype story, StoryActionPrototype option)
    {
        var result = new StoryResult(option);
        _completedStories.AddIfNew(story.ID);
        foreach (var trigger in option.StoryUnlockTriggers) _storyUnlockTriggers.AddIfNew(trigger);
        Log.Guard(() => Grant(story, result), story.ID);
        _version.Value++;
        return result;
    }

    private void Grant(StoryEventPrototype story, StoryResult result)
    {
        var option = result.SelectedOption;
        foreach (var prototype in option.Rewards) result.Rewards.Add(Rewards.CreateReward(prototype));
        foreach (var reward in result.Rewards) reward.Apply(RewardSource.WoolbookStory, 1);
        foreach (var (index, booster) in option.BoosterRewards.Index())
        {
            var id = $"{story.ID}{option.ActionText}booster{index}";
            var state = new TimerBoosterState(id, booster.Value, LifeCycle, booster.GetDuration(resources), RewardSource.WoolbookStory);
            result.BoosterRewards.Add(new(state, booster.Type));
            Boosters.AddBooster(state, booster.Type);
        }
    }
}
