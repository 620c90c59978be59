namespace Harness;

/// <summary>A player near the top, with something in every corner of the save, made by the game's own rules.</summary>
public static class LateGame
{
    private const double Share = 0.85;

    private static readonly RespectBoosterType[] Ladders =
        [RespectBoosterType.attire, RespectBoosterType.ride, RespectBoosterType.realestate];

    /// <summary>A game on the main screen, with its goals, an investment and boosters running.</summary>
    public static TestGame Start(TestSetup? setup = null)
    {
        var game = TestGame.Playing(setup);
        Climb(game);
        // Loading takes all the levels that the respect has earned, without a popup for each.
        game.Restart();
        AnswerStories(game);
        GoHome(game);
        KeepBusy(game);
        GoHome(game);
        return game;
    }

    /// <summary>The entries of such a game's save, for <see cref="TestSetup.Save"/>; it was closed soon after the start time.</summary>
    public static Dictionary<string, string> Save(TestSetup? setup = null)
    {
        using var game = Start(setup).Close();
        return game.ReadSave();
    }

    private static void Climb(TestGame game)
    {
        var (tables, player, jobs) = (game.Get<ResourceService>(), game.Get<IPlayerService>(), game.Get<IJobsService>());
        var (shop, skills, money) = (game.Get<IShopService>(), game.Get<ISkillService>(), game.Get<IMoneyService>());
        foreach (var item in Ladders.SelectMany(ladder => Most(shop.GetPrototypes(ladder))))
        {
            money.Money.Add(shop.GetCost(item));
            shop.TryPurchase(item);
        }

        foreach (var job in Most(tables.JobsPrototype.Data.Values))
        {
            player.AddKnowledge(job.RequiresKnowledge - player.Knowledge.Value);
            player.AddRespect((int)Math.Ceiling(job.RequiresRespect - player.Respect.Value));
            jobs.OpenJob(job);
            foreach (var skill in skills.GetSkillPrototypesBy(job.ID))
                while (skills.GetSkillProgress(skill.ID) < Share) skills.UpgradeSkill(skill.ID);
        }

        foreach (var thing in Most(tables.PremiumBoosterPrototype.Data.Values)) game.Get<IPremiumShopService>().Grant(thing);
        money.Money.Add(game.Get<IMoneyGeneratorService>().IncomePerHour.Value * 10);
        money.PremiumMoney.Add(500);
        player.HealthStat.Fraction = player.HappinessStat.Fraction = 1;
    }

    private static void AnswerStories(TestGame game)
    {
        var stories = game.Get<IStoriesService>();
        foreach (var story in Most(stories.GetUnlockedStories()))
            stories.StartActionSelectAsync(story, story.Actions.First(option => option.PriceType != OxaStatType.Ad), _ => { });
    }

    private static void KeepBusy(TestGame game)
    {
        var (goals, investments) = (game.Get<IQuestService>(), game.Get<IInvestService>());
        long now = game.Get<ILifeCycleService>().GameDateTimeLong;
        goals.Refresh();
        foreach (var goal in goals.Quests.Where(goal => goal.CanStart())) goal.Start();
        investments.Start(investments.States[0], investments.States[0].Prototype.Invests[0].RiskRate);

        foreach (var row in game.Get<ResourceService>().BoosterPrototype.Data.Values.Reverse().DistinctBy(row => row.Type))
        {
            long length = row.WorkingInterval.Ticks;
            game.Get<IBoosterService>().AddBooster(new PlayerStatsBoosterState(row, now + length, length, RewardSource.Shop), row.Type);
        }

        game.Get<IChargeManager>().UseCharge(Const.Settings.Ads.Charge);
        game.Get<ITimeSkipService>().Skip(TimeSkipType.Cryptal, TimeSpan.FromSeconds(30));
        var drones = game.Get<DroneService>();
        if (drones.TryForceStartDrone(DroneOfferType.PremiumBooster)) drones.Activate(drones.FlyingDroneInfo);
    }

    private static void GoHome(TestGame game)
    {
        for (game.Run(2); game.TopWindow != ViewType.MainMenuWindowView || game.Windows.AnyPendingPopups; game.Run(1))
            if (game.TopWindow != ViewType.MainMenuWindowView) game.Await(game.Windows.Hide(game.TopWindow));
    }

    private static List<T> Most<T>(IReadOnlyCollection<T> rows) => [.. rows.Take((int)(rows.Count * Share))];
}
