using Game.Screens.Features.PhotoFeed.Followers;

namespace Game.Screens.Features.PhotoFeed.Banners;

/// <summary>The banner for new followers. It shows the first one and the number of others.</summary>
public sealed class WoolAchievementNotification : WoolNotificationBaseGeneric<IReadOnlyList<string>>
{
    [Inject] private IAchievementsService Achievements { get; set; } = null!;
    [Inject] private IStoreGamesManager StoreGames { get; set; } = null!;
    [Inject] private IRewardService Rewards { get; set; } = null!;

    protected override void Describe(IReadOnlyList<string> ids)
    {
        if (ids.Count == 0)
        {
            ShowPerson(new PortraitData { IsRandom = true }, "Test Name No Data", "", others: 0);
            return;
        }

        var first = Achievements.AllEvents[ids[0]];
        ShowPerson(first.PortraitData, first.GetName(), first.Description, ids.Count - 1, first.DescribeReward(Rewards));
        foreach (var id in ids) StoreGames.ReportCompletedAchievement(Achievements.AllEvents[id].Prototype.GoogleId);
    }

    protected override ViewShowRequest RequestFor(IReadOnlyList<string> ids) => new WoolTypedView.Data
    {
        TabToOpen = WoolTypedView.Tab.Achivements,
        AchivementSubTab = WoolAchievementsTab.SortingTab.FollowsBack,
        IdToScrollTo = ids is [var first, ..] ? first : "",
    };
}
