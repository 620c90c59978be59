namespace Game.Tests.Balance;

internal sealed partial class SimulatedPlayer
{
    private const int TapsInADroneGame = 25;

    private int _investments;

    [Inject] private ITutorialQuestService Tasks { get; set; } = null!;
    [Inject] private IQuestService Goals { get; set; } = null!;
    [Inject] private IStoriesService Stories { get; set; } = null!;
    [Inject] private IInvestService Investments { get; set; } = null!;
    [Inject] private IDroneService Drones { get; set; } = null!;
    [Inject] private DroneGifts DroneGifts { get; set; } = null!;

    // The last task that asks for a certain purchase.
    private bool IsOpeningOver => Tasks.IsClaimed("tutorquest.it.move");

    private void DoTask()
    {
        if (Tasks.GetCurrentQuest() is TutorialQuest { ResetNeeded: true }) Tasks.ResetCurrentQuest();
        if (Tasks.GetCurrentQuest() is { State.Value: QuestState.Completed } done)
        {
            Tasks.Claim(done);
            _diary.Payouts.Add(Now);
        }

        var task = Tasks.GetCurrentQuest()!;
        if (task.State.Value == QuestState.Closed) task.Start();
        if (task is TutorialTimerQuest) _diary.SentAway ??= Now;
        if (task is BuyHealthBoosterQuest or BuyHappinessBoosterQuest && (_habits.CaresForStats || !IsOpeningOver))
        {
            var type = task is BuyHealthBoosterQuest ? BoosterType.Health : BoosterType.Happiness;
            var cheapest = BoosterShop.OnSale(type).FirstOrDefault(row => BoosterShop.Running(row) is null);
            if (cheapest is not null) BoosterShop.TryBuy(cheapest);
        }
    }

    private void DoGoals()
    {
        while (Goals.Quests.FirstOrDefault(goal => goal.State.Value == QuestState.Completed) is { } done)
        {
            Goals.Claim(done, done.Prototype.Tier > 2 && TryWatch(AdPlacement.GoalRewardDouble) ? 2 : 1);
            _diary.GoalsClaimed++;
            _diary.Payouts.Add(Now);
        }
        foreach (var goal in Goals.Quests.Where(goal => goal.CanStart())) goal.Start();
    }

    private void AnswerStory()
    {
        if (Stories.GetNext() is not { } story) return;
        var answer = story.Actions.Where(option => option.PriceType != OxaStatType.Ad && option.IsAllConditionsMet(Purse, Charges))
            .MinBy(option => option.PriceValue);
        if (answer is null) return;
        Stories.StartActionSelectAsync(story, answer, _ => { });
        Note(Step.Story, story.ID);
        Wait(StorySeconds);
    }

    /// <summary>Stakes money, respect and knowledge in turn, or only knowledge.</summary>
    private void Invest()
    {
        if (!Investments.Enabled || !IsOpeningOver || _habits.Risk == InvestRiskRate.None) return;
        if (Investments.States.FirstOrDefault(state => state.State == QuestState.Completed) is { } done) Investments.Claim(done);
        var next = _habits.StakesOnlyKnowledge
            ? Investments.States.Single(state => state.StatType == OxaStatType.Knowledge)
            : Investments.States[_investments % Investments.States.Count];
        if (Investments.AnyHasState(QuestState.InProgress) || !next.CanAfford(_habits.Risk)) return;
        Investments.Start(next, _habits.Risk);
        _investments++;
    }

    private void PlayWithDrone()
    {
        if (!Drones.ShouldShowDronOffer() || !Drones.FlyingDroneInfo.IsTapGame()) return;
        var game = Drones.FlyingDroneInfo.Prototype!;
        for (var wins = TapsInADroneGame / game.Health; wins > 0; wins--) DroneGifts.GrantWin(game);
        Drones.DroneHandled = true;
    }
}
