using Game.Screens.Features.PhotoFeed.Followers;

namespace Game.Screens.Features.PhotoFeed;

partial class WoolTypedView
{
    /// <summary>The tabs of the photo feed. The save stores the last one shown by its number.</summary>
    public enum Tab
    {
        Wall = 0,
        Achivements = 1,
        Level = 2,
    }

    /// <summary>Opens the photo feed.</summary>
    public sealed class Data : ViewShowRequest
    {
        public Tab TabToOpen { get; init; } = Tab.Wall;

        /// <summary>The list to select. <see cref="WoolAchievementsTab"/> resets it to DontChange, so that it applies once.</summary>
        public WoolAchievementsTab.SortingTab AchivementSubTab { get; set; } = WoolAchievementsTab.SortingTab.DontChange;

        /// <summary>Set when the player returns from a story: the wall then keeps its scroll position.</summary>
        public bool IsReturn { get; init; }

        public string IdToScrollTo { get; init; } = "";
        public override ViewType ViewType => ViewType.WoolWindowView;
        public override bool IsFullScreenView { get; set; } = true;
    }
}
