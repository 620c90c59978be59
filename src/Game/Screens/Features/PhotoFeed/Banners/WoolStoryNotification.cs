namespace Game.Screens.Features.PhotoFeed.Banners;

/// <summary>The banner of a neighbour with a question.</summary>
public sealed class WoolStoryNotification : WoolNotificationBaseGeneric<StoryEventPrototype>
{
    [Inject] private IStoriesService Stories { get; set; } = null!;

    protected override void Describe(StoryEventPrototype story) =>
        ShowPerson(story.GetPortraitData(), story.AuthorName(), Texts.UiFeedStory.Text, others: Stories.GetUnlockedStories().Count - 1);

    protected override ViewShowRequest? RequestFor(StoryEventPrototype story) =>
        Stories.CanShow(story) ? new WoolbookStoryTypedView.Data(story) : null;
}
