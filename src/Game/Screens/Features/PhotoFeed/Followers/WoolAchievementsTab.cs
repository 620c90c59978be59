namespace Game.Screens.Features.PhotoFeed.Followers;

/// <summary>Lists the achievements as people: either all of them, or only the completed ones, who follow back.</summary>
public sealed class WoolAchievementsTab : InnerViewGeneric<WoolTypedView.Data>
{
    /// <summary>The two lists, and DontChange for a request that keeps the current one.</summary>
    public enum SortingTab { FollowsBack, Follows, DontChange }

    private static readonly float[] Tilts = [3, -2.5f, 2, -3, 2.5f];

    private readonly ReactiveProperty<SortingTab> _tab = new(SortingTab.Follows);
    private readonly ListSwitch _showFollowingBack = new() { Name = "FollowBack" }, _showFollowing = new() { Name = "Following" };
    private readonly CellList<WoolAchievementCell> _people = new(() => new()) { Components = [new Column { Gap = Space.S }] };
    private readonly ScrollRectAnimationForGridLayout _scroller = new();
    private string _idToScrollTo = "";

    [Inject] private IAchievementsService Achievements { get; set; } = null!;

    protected override GameObject Layout() => new Column
    {
        Name = "Achievements",
        Place = Place.Grow(),
        Gap = Space.L,
        Padding = (0, 4, 0, 0),
        Children =
        [
            new Row { Place = Place.Sized(height: ButtonSize.S.Height), Gap = Space.M, Children = [_showFollowingBack, _showFollowing] },
            new ScrollList { Components = [_scroller], Children = [_people] },
        ],
    };

    protected override void FillInternal(WoolTypedView.Data data, ViewContext context)
    {
        Achievements.AlertAchievementShown = true;
        if (data.AchivementSubTab != SortingTab.DontChange) _tab.Value = data.AchivementSubTab;
        data.AchivementSubTab = SortingTab.DontChange;
        _idToScrollTo = data.IdToScrollTo;
        _scroller.Cells = _people.GameObject.Get<Column>();

        BindClick(_showFollowing, () => _tab.Value = SortingTab.Follows);
        BindClick(_showFollowingBack, () => _tab.Value = SortingTab.FollowsBack);
        LateUpdateBind(_tab);
        LateUpdateBind(Achievements.AchievementUnlocked);
        LateUpdateReaction(ShowSwitches);
        LateUpdateReaction(() => ShowPeople(context));
    }

    private void ShowSwitches()
    {
        var showsAll = _tab.Value == SortingTab.Follows;
        _showFollowing.Show($"{Achievements.EventsTotal} {Texts.AchievementsTopFollowing.Text}", isChosen: showsAll);
        _showFollowingBack.Show($"{Achievements.EventsCompleted} {Texts.AchievementsTopFollowsBack.Text}", isChosen: !showsAll);
    }

    private void ShowPeople(ViewContext context)
    {
        var people = Achievements.GetOrderedAchievements();
        if (_tab.Value == SortingTab.FollowsBack) people.RemoveAll(static person => !person.IsCompleted);
        _people.Show(people, context);
        foreach (var (index, cell) in _people.Instances.Index()) cell.PhotoTilt = Tilts[index % Tilts.Length];

        _scroller.JumpToElement(0);
        var wanted = people.FindIndex(person => person.Prototype.ID == _idToScrollTo);
        if (wanted > 0) _scroller.ScrollToElement(wanted);
        _idToScrollTo = "";
    }
}
