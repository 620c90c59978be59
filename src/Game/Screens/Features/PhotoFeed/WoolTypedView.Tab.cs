namespace Game.Screens.Features.PhotoFeed;

partial class WoolTypedView
{
    /// <summary>The tabs of the photo feed. The last one shown is saved as its number.</summary>
    public enum Tab
    {
        Wall = 0,
        Achivements = 1,
        Level = 2,
    }
}
