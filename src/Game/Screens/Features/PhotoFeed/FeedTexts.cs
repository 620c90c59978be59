namespace Game.Screens.Features.PhotoFeed;

/// <summary>Texts about people that the photo feed, its banners and its stories share.</summary>
internal static class FeedTexts
{
    public static string AuthorName(this StoryEventPrototype story) => new FullName(story.Name, story.Surname).LocalizedName;

    public static string HashtagText(this StoryEventPrototype story) =>
        "#" + LocalizationUtils.GetLocalizedString(story.Hashtag).TrimStart('#');

    /// <summary>A short description of the first reward; empty if rewards for achievements are switched off.</summary>
    public static string DescribeReward(this AchievementStateBase achievement, IRewardService rewards) =>
        BootstrapInstaller.instance.Config.AchivementRewards && achievement.Prototype.Rewards is [var first, ..]
            ? rewards.CreateReward(first).GetShortDescription()
            : "";
}
