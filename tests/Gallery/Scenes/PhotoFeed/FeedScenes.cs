/*
 * Shows the photo feed with followers, without any, and its banners over other screens. FeedScene
 * and BannersScene replace the inherited setup, which leaves achievements out, while
 * EmptyFeedScene keeps it to get an empty list. Banners appear some time after their cause, so the
 * scenes run the game until one is visible.
 */
using Game.Screens.Features.PhotoFeed;

namespace Gallery.Scenes.PhotoFeed;

internal sealed class FeedScene : MainScreenScene
{
    protected override TestSetup Setup => new();

    protected override IEnumerable<Step> Steps =>
    [
        new("achievements", () => Game.Tap("AchievementsTab")),
        new("scrolled", () => Game.Find("Achievements/List").Get<ScrollView>()!.JumpTo(1500)),
        new("follow back", () => Game.Tap("FollowBack")),
        new("level", () => Game.Tap("LevelTab")),
        new("rich", () =>
        {
            // Huge values for knowledge and career earnings show whether the wall still has room
            // for long numbers.
            Game.Tap("WallTab");
            Player.Knowledge.Value = 8.88e14;
            Game.Get<IPlayerStatisticsService>().EarnedForCareer.Set(1.23e15);
        }),
    ];

    protected override void Build()
    {
        base.Build();
        Advance(job: 3, attire: 3, ride: 2, house: 2, coins: 92_500);
        Game.Open(new WoolTypedView.Data()).Run(5);
    }
}

internal sealed class EmptyFeedScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps => [new("achievements", () => Game.Tap("AchievementsTab"))];

    protected override void Build()
    {
        base.Build();
        Game.Open(new WoolTypedView.Data());
    }
}

internal sealed class BannersScene : MainScreenScene
{
    protected override TestSetup Setup => new();

    protected override IEnumerable<Step> Steps =>
    [
        new("a story", () =>
        {
            Player.Level.Set(4);
            Game.RunUntil(() => Game.Shows("WoolStoryNotification/Banner"), maxSeconds: 30);
        }),
        new("over a window", () => ShowBannerOver(ViewType.QuestWindowView), 0.6),
        new("over one without counters", () => ShowBannerOver(ViewType.BoosterShopWindowView), 0.6),
    ];

    protected override void Build()
    {
        base.Build();
        // Leaves two videos, then completes three achievements that aren't random, so the first
        // banner has a known cause.
        Game.UseVideosUp(leaving: 2);
        foreach (var follower in Game.Achievements.AllEvents.Values.Where(state => !state.Prototype.IsRandom).Take(3))
            follower.Complete();
        Game.RunUntil(() => Game.Shows("Banner"), maxSeconds: 30);
    }

    /// <summary>
    /// Uses up one unfinished achievement per call, and First throws if none is left. The window
    /// runs for a second before that, so it is open when the banner arrives.
    /// </summary>
    private void ShowBannerOver(ViewType window)
    {
        Game.Open(window).Run(1);
        Game.Achievements.AllEvents.Values.First(state => !state.IsCompleted).Complete();
        Game.RunUntil(() => Game.Shows("Banner"));
    }
}
