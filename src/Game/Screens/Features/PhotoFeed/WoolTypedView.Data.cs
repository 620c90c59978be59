namespace Game.Screens.Features.PhotoFeed;

public sealed partial class WoolTypedView
{
    /// <summary>Opens the photo feed.</summary>
    public sealed class Data : ViewShowRequest
    {
        public Tab TabToOpen { get; init; } = Tab.Wall;

        public override ViewType ViewType => ViewType.WoolWindowView;

        public override bool IsFullScreenView { get; set; } = true;
    }
}
