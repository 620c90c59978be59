namespace Endurance.Saves;

/// <summary>Something that a player would miss, measured in the running game, with the key of the entry that keeps it.</summary>
internal sealed record Possession(string Key, string What, double Amount)
{
    public static List<Possession> AllOf(TestGame game)
    {
        var (tables, money, player) = (game.Get<ResourceService>(), game.Get<IMoneyService>(), game.Get<IPlayerService>());
        var (shop, stories, skills) = (game.Get<IShopService>(), game.Get<IStoriesService>(), game.Get<ISkillService>());
        var (premium, goals) = (game.Get<IPremiumShopService>(), game.Get<IQuestService>().Quests);
        return
        [
            new("MoneyService/_money", "coins", money.Money.Value),
            new("MoneyService/_premiumMoney", "crystals", money.PremiumMoney.Value),
            new("PlayerService", "level", player.Level.Value),
            new("PlayerService", "respect", player.Respect.Value),
            new("PlayerService", "knowledge", player.Knowledge.Value),
            new("PlayerService/_profileActivated", "the character", player.IsCharacterCreated ? 1 : 0),
            new("JobsService/_currentJobId", "jobs", game.Get<IJobsService>().GetUnlockedJobs().Count),
            new("SkillService/_skillStates", "skills", tables.SkillsPrototype.Data.Keys.Sum(id => (double)skills.GetStateBy(id)!.Level)),
            new("ShopService/_purchasedClothes", "clothes", shop.GetPrototypes(RespectBoosterType.attire).Count(shop.IsBought)),
            new("ShopService/_purchasedRides", "rides", shop.GetPrototypes(RespectBoosterType.ride).Count(shop.IsBought)),
            new("ShopService/_purchasedHouses", "houses", shop.GetPrototypes(RespectBoosterType.realestate).Count(shop.IsBought)),
            new("PremiumShopService/_boughtProducts", "things", tables.PremiumBoosterPrototype.Data.Keys.Count(premium.IsBought)),
            new("BoosterService", "boosters", game.Get<IBoosterService>().GetBoostersByType(BoosterType.MoneyIncomeMult).Count()),
            new("QuestService", "started goals", goals.Count(goal => goal.State.Value != QuestState.Closed)),
            new("BizlarkStoriesService/_completedStories", "stories", tables.StoriesPrototype.Data.Keys.Count(stories.IsCompleted)),
            new("AchievementsService", "followers", game.Get<IAchievementsService>().EventsCompleted),
        ];
    }

    /// <summary>What the game holds less of than before.</summary>
    public static List<Possession> LostSince(List<Possession> before, TestGame game) =>
        [.. AllOf(game).Where((now, index) => !(now.Amount >= before[index].Amount))];
}
