namespace Game.Screens.Features.PhotoFeed.Banners;

/// <summary>The banner for a new story.</summary>
public sealed class WoolStoryNotification : WoolNotificationBaseGeneric<StoryEventPrototype>
{
    [Inject] private IStoriesService Stories { get; set; } = null!;

    protected override void Describe(StoryEventPrototype story) =>
        ShowPerson(story.GetPortraitData(), story.AuthorName(), Texts.UiFeedStory.Text, others: Stories.GetUnlockedStories().Count - 1);

    protected override ViewShowRequest? RequestFor(StoryEventPrototype story) =>
        Stories.CanShow(story) ? new WoolbookStoryTypedView.Data(story) : null;
}
