namespace Harness;

/// <summary>A player close to the end of the game, whose save contains data of every service. It is created through the services.</summary>
public static class LateGame
{
    private const double Share = 0.85;

    /// <summary>A game on the main screen, with its goals, an investment and boosters running.</summary>
    public static TestGame Start(TestSetup? setup = null) => TestGame.Playing(setup).Prepare(game =>
    {
        BuyItemsAndTakeJobs(game);
        // After a restart, the player has all the levels for the gained respect, without a popup for each.
        game.Restart();
        AnswerStories(game);
        game.GoHome();
        StartGoalsAndBoosters(game);
        game.GoHome();
    });

    /// <summary>The save of such a game, for <see cref="TestSetup.Save"/>. The game was closed soon after the start time.</summary>
    public static Dictionary<string, string> Save(TestSetup? setup = null)
    {
        using var game = Start(setup).Close();
        return game.ReadSave();
    }

    private static void BuyItemsAndTakeJobs(TestGame game)
    {
        var shop = game.Shop;
        foreach (var item in TestGame.Ladders.SelectMany(ladder => Most(shop.GetPrototypes(ladder))))
        {
            game.Money.Add(shop.GetCost(item));
            shop.TryPurchase(item);
        }

        var skills = game.Skills;
        foreach (var job in Most(game.Tables.JobsPrototype.Data.Values))
        {
            game.TakeNextJob();
            foreach (var skill in skills.GetSkillPrototypesBy(job.ID))
                while (skills.GetSkillProgress(skill.ID) < Share) skills.UpgradeSkill(skill.ID);
        }

        foreach (var thing in Most(game.Tables.PremiumBoosterPrototype.Data.Values)) game.Get<IPremiumShopService>().Grant(thing);
        game.Money.Add(game.Income.IncomePerHour.CurrentValue * 10);
        game.Crystals.Add(500);
        game.Player.HealthStat.Fraction = 1;
        game.Player.HappinessStat.Fraction = 1;
    }

    private static void AnswerStories(TestGame game)
    {
        foreach (var story in Most(game.Stories.GetUnlockedStories()))
            game.Stories.StartActionSelectAsync(story, story.Actions.First(option => option.PriceType != OxaStatType.Ad), _ => { });
    }

    private static void StartGoalsAndBoosters(TestGame game)
    {
        game.Goals.Refresh();
        foreach (var goal in game.Goals.Quests.Where(goal => goal.CanStart())) goal.Start();
        var investments = game.Get<IInvestService>();
        investments.Start(investments.States[0], investments.States[0].Prototype.Invests[0].RiskRate);

        foreach (var row in game.Tables.BoosterPrototype.Data.Values.Reverse().DistinctBy(row => row.Type))
        {
            var length = row.WorkingInterval.Ticks;
            game.Boosters.AddBooster(new PlayerStatsBoosterState(row, game.Now + length, length, RewardSource.Shop), row.Type);
        }

        game.Get<IChargeManager>().UseCharge(Const.Settings.Ads.Charge);
        game.TimeSkips.Skip(TimeSkipType.Cryptal, TimeSpan.FromSeconds(30));
        var drones = game.Get<DroneService>();
        if (drones.TryForceStartDrone(DroneOfferType.PremiumBooster)) drones.Activate(drones.FlyingDroneInfo);
    }

    private static List<T> Most<T>(IReadOnlyCollection<T> rows) => [.. rows.Take((int)(rows.Count * Share))];
}
