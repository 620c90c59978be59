namespace Game.Screens.Features.PhotoFeed;

partial class WoolbookStoryTypedView
{
    /// <summary>Where a story was opened: from its banner or in the photo feed. Reported to analytics.</summary>
    public enum OpenType
    {
        Notification,
        Woolsnap,
    }

    /// <summary>Opens a story.</summary>
    public sealed class Data(StoryEventPrototype storyEvent) : ViewShowRequest
    {
        public StoryEventPrototype StoryEvent => storyEvent;
        public OpenType OpenType { get; init; }
        public override ViewType ViewType => ViewType.WoolbookStoryView;
        public override bool IsFullScreenView { get => true; set { } }
    }
}
