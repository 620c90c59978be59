using Game.Screens.Features.PhotoFeed.Followers;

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

    /// <summary>Opens the photo feed.</summary>
    public sealed class Data : ViewShowRequest
    {
        public Tab TabToOpen { get; init; } = Tab.Wall;

        /// <summary>Counts once: the tab puts it back when it has chosen that list.</summary>
        public WoolAchievementsTab.SortingTab AchivementSubTab { get; set; } = WoolAchievementsTab.SortingTab.DontChange;

        /// <summary>The player comes back from a story, and finds the wall scrolled as they left it.</summary>
        public bool IsReturn { get; init; }

        public string IdToScrollTo { get; init; } = "";
        public override ViewType ViewType => ViewType.WoolWindowView;
        public override bool IsFullScreenView { get; set; } = true;
    }
}
