namespace Game.Screens.Features.PhotoFeed;

/// <summary>What the photo feed, its banners and its stories all write about a person.</summary>
internal static class FeedTexts
{
    public static string AuthorName(this StoryEventPrototype story) => new FullName(story.Name, story.Surname).LocalizedName;

    public static string HashtagText(this StoryEventPrototype story) =>
        "#" + LocalizationUtils.GetLocalizedString(story.Hashtag).TrimStart('#');

    /// <summary>The first reward in a few signs; empty where achievements pay nothing.</summary>
    public static string DescribeReward(this AchievementStateBase achievement, IRewardService rewards) =>
        BootstrapInstaller.instance.Config.AchivementRewards && achievement.Prototype.Rewards is [var first, ..]
            ? rewards.CreateReward(first).GetShortDescription()
            : "";
}
