/*
 * Expresses what the player owns as a list of numbers, so that two states of a game can be
 * compared. AllOf reads them from the running services, and LostSince reads them again and returns
 * those that have become smaller. The two lists are matched by index alone, so AllOf must return
 * the same possessions in the same order on each call. An amount that has become NaN counts as
 * lost too, because the comparison is a negated "at least".
 */
namespace Endurance.Saves;

/// <summary>Something that the player owns, measured in the running game, with the key of its entry in the save.</summary>
internal sealed record Possession(string Key, string What, double Amount)
{
    public static List<Possession> AllOf(TestGame game)
    {
        // The prototype tables supply the ids to ask the services about, so the counts cover all
        // that exists and not only what the save mentions.
        var tables = game.Get<ResourceService>();
        var money = game.Get<IMoneyService>();
        var player = game.Get<IPlayerService>();
        var shop = game.Get<IShopService>();
        var stories = game.Get<IStoriesService>();
        var skills = game.Get<ISkillService>();
        var premium = game.Get<IPremiumShopService>();
        var goals = game.Get<IQuestService>().Quests;
        // Yes-or-no facts count as 1 or 0, and skills as the sum of their levels: levels 3 and 2
        // give 5, so a lost level shows as well as a lost skill.
        return
        [
            new("MoneyService/_money", "coins", money.Money.Value),
            new("MoneyService/_premiumMoney", "crystals", money.PremiumMoney.Value),
            new("PlayerService", "level", player.Level.CurrentValue),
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

    /// <summary>Everything that the player has less of than before.</summary>
    public static List<Possession> LostSince(List<Possession> before, TestGame game) =>
        [.. AllOf(game).Where((now, index) => !(now.Amount >= before[index].Amount))];
}
