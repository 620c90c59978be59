namespace Harness;

/// <summary>A player near the top, with something in every corner of the save, made by the game's own rules.</summary>
public static class LateGame
{
    private const double Share = 0.85;

    /// <summary>A game on the main screen, with its goals, an investment and boosters running.</summary>
    public static TestGame Start(TestSetup? setup = null) => TestGame.Playing(setup).Prepare(game =>
    {
        Climb(game);
        // Loading takes all the levels that the respect has earned, without a popup for each.
        game.Restart();
        AnswerStories(game);
        game.GoHome();
        KeepBusy(game);
        game.GoHome();
    });

    /// <summary>The entries of such a game's save, for <see cref="TestSetup.Save"/>; it was closed soon after the start time.</summary>
    public static Dictionary<string, string> Save(TestSetup? setup = null)
    {
        using var game = Start(setup).Close();
        return game.ReadSave();
    }

    private static void Climb(TestGame game)
    {
        var (tables, player, shop, skills) = (game.Tables, game.Player, game.Shop, game.Skills);
        foreach (var item in TestGame.Ladders.SelectMany(ladder => Most(shop.GetPrototypes(ladder))))
        {
            game.Money.Add(shop.GetCost(item));
            shop.TryPurchase(item);
        }

        foreach (var job in Most(tables.JobsPrototype.Data.Values))
        {
            game.TakeNextJob();
            foreach (var skill in skills.GetSkillPrototypesBy(job.ID))
                while (skills.GetSkillProgress(skill.ID) < Share) skills.UpgradeSkill(skill.ID);
        }

        foreach (var thing in Most(tables.PremiumBoosterPrototype.Data.Values)) game.Get<IPremiumShopService>().Grant(thing);
        game.Money.Add(game.Income.IncomePerHour.Value * 10);
        game.Crystals.Add(500);
        player.HealthStat.Fraction = player.HappinessStat.Fraction = 1;
    }

    private static void AnswerStories(TestGame game)
    {
        foreach (var story in Most(game.Stories.GetUnlockedStories()))
            game.Stories.StartActionSelectAsync(story, story.Actions.First(option => option.PriceType != OxaStatType.Ad), _ => { });
    }

    private static void KeepBusy(TestGame game)
    {
        var (goals, investments) = (game.Goals, game.Get<IInvestService>());
        goals.Refresh();
        foreach (var goal in goals.Quests.Where(goal => goal.CanStart())) goal.Start();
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
