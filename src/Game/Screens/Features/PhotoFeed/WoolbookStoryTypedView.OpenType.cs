namespace Game.Screens.Features.PhotoFeed;

public sealed partial class WoolbookStoryTypedView
{
    /// <summary>Where a story was opened from: its banner, or the photo feed.</summary>
    public enum OpenType
    {
        Notification,
        Woolsnap,
    }
}
