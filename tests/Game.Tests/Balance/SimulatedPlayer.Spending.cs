namespace Game.Tests.Balance;

internal sealed partial class SimulatedPlayer
{
    // The share of the income that is spent on skills; the rest is saved for the next rung.
    private const double LearningShare = 0.3;
    private const double WantedStatFraction = 0.8;

    private double _learningMoney;
    private int _purchasesInVisit;
    private TimeSpan _lastItemAt;

    [Inject] private ISkillService Skills { get; set; } = null!;
    [Inject] private IShopService Shop { get; set; } = null!;
    [Inject] private IPremiumShopService PremiumShop { get; set; } = null!;
    [Inject] private StatBoosterShop BoosterShop { get; set; } = null!;

    private IEnumerable<SkillPrototype> OpenSkills => Jobs.GetUnlockedJobs()
        .Where(job => _habits.LearnsOldSkills || job == Jobs.CurrentJob.CurrentValue)
        .SelectMany(job => Skills.GetSkillPrototypesBy(job.ID));

    private RespectBoosterPrototype? CheapestItem() => TestGame.Ladders
        .Where(ladder => ladder != _habits.IgnoredLadder || !IsOpeningOver)
        .Select(Shop.GetNextAvailableForPurchase).MinBy(item => item?.RBCost);

    private void SpendMoney()
    {
        if (Jobs.GetNextJob() is { } job && Jobs.IsJobOpenPossible(job)) TakeNextJob();

        var item = CheapestItem();
        var lacksOnlyKnowledge = Jobs.GetNextJob() is not null && !Jobs.InsufficientRespectForNextJob();
        var learnable = OpenSkills.Where(skill => !Skills.IsSkillMaxed(skill.ID)).ToList();
        Learn(learnable, withAllMoney: item is null || lacksOnlyKnowledge);
        if (item is not null && (!lacksOnlyKnowledge || learnable.Count == 0)) BuyItem(item);
    }

    private void TakeNextJob()
    {
        var job = Jobs.GetNextJob()!;
        Jobs.OpenJob(job);
        _purchasesInVisit++;
        Note(Step.Job, job.ID);
        if (job.ID == "2") FollowBoosterTutorial();
        if (job.ID == "3") FollowCatTutorial();
    }

    private void Learn(List<SkillPrototype> skills, bool withAllMoney)
    {
        _learningMoney = Math.Min(_learningMoney, Money.Value);
        while (skills.MinBy(skill => Skills.GetSkillPrice(skill.ID) / skill.BonusIncome) is { } best)
        {
            // The first purchase of a visit may use all the money, because nobody leaves without having bought anything.
            var budget = withAllMoney || _purchasesInVisit == 0 ? Money.Value : _learningMoney;
            var price = Skills.GetSkillPrice(best.ID);
            if (price > budget) return;

            Skills.BuySkill(best.ID);
            _learningMoney = Math.Max(0, _learningMoney - price);
            _purchasesInVisit++;
            if (!Skills.IsSkillMaxed(best.ID)) continue;
            skills.Remove(best);
            Note(Step.Feature, best.ID);
        }
    }

    private void BuyItem(RespectBoosterPrototype item)
    {
        if (Shop.TryPurchase(item) != TransactionOperationResult.Success) return;
        _purchasesInVisit++;
        Note(Step.Rung, item.ID, wantedFor: Now.SinceStart - _lastItemAt);
        Wait(PostSeconds);
        _lastItemAt = Now.SinceStart;
    }

    /// <summary>
    /// Buys first the premium things that raise the income, then the others, and skill multipliers that raise the income by 2% or more.
    /// </summary>
    private void SpendCrystals()
    {
        var thing = Tables.PremiumBoosterPrototype.Data.Values
            .Where(row => row.ID != RowIds.PremiumBoosters.CryptoCat && !PremiumShop.IsBought(row.ID))
            .OrderByDescending(RaisesIncome).ThenBy(row => row.Cost).FirstOrDefault();
        if (thing is not null && PremiumShop.IsBuyPossible(thing))
        {
            PremiumShop.Buy(thing);
            Note(Step.Thing, thing.ID);
        }

        var price = Tables.Get(Const.Settings.Career.MultiplyCruptalPrice);
        if (!Crystals.IsEnough(price) || (thing is not null && RaisesIncome(thing))) return;
        var best = OpenSkills.Where(skill => Skills.IsSkillMaxed(skill.ID) && !Skills.GetStateBy(skill.ID)!.MultiplierActivated)
            .MaxBy(skill => Skills.GetTotalSkillBonusBy(skill.ID));
        if (best is not null && (thing is null || Skills.GetTotalSkillBonusBy(best.ID) >= 0.02 * Skills.GetTotalSkillsBonus()))
            Skills.TryMultiplySkill(best.ID, (float)Tables.Get(Const.Settings.Career.MultiplierButtonMultiplier), price);

        static bool RaisesIncome(PremiumBoosterPrototype thing) => thing.Rewards.Any(reward => reward.Type == nameof(MoneyTimeReward));
    }

    /// <summary>Buys the boosters with the best effect for their price, until both stats are high now and at the next visit.</summary>
    private void CareForStats(TimeSpan absence)
    {
        if (!_habits.CaresForStats) return;
        foreach (var type in new[] { BoosterType.Health, BoosterType.Happiness })
        {
            var stat = Player.Get(type)!;
            var worthBuying = BoosterShop.OnSale(type).Where(row => row.Cost < UsualIncomePerHour)
                .OrderByDescending(row => (row.FlatReward() + row.Value * Cycles(row.WorkingInterval)) / row.Cost);
            foreach (var booster in worthBuying)
            {
                var gains = Boosters.GetBoostersByType(type)
                    .Sum(running => running.Value * Cycles(TimeSpan.FromTicks(running.ExpirationTime - LifeCycle.GameDateTimeLong)));
                var loss = (Player.GetDeclineRate(stat.CohortType, 1) + Boosters.BoostValue(type)) * Cycles(absence);
                if (stat.Value + Math.Min(0, gains - loss) >= WantedStatFraction * stat.GetMaxValue()) break;
                BoosterShop.TryBuy(booster);
            }
        }

        double Cycles(TimeSpan span) => Math.Min(span.TotalSeconds, absence.TotalSeconds) / CycleSeconds;
    }
}
