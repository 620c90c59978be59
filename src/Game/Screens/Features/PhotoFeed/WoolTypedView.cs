using Game.Screens.Main.MainMenu;

namespace Game.Screens.Features.PhotoFeed;

/// <summary>The photo feed, with three tabs: the wall with the neighbours' stories, the followers and the level.</summary>
public sealed partial class WoolTypedView : SecondaryScreen
{
    private TabSwitchEffect _tabSwitch = new();
    private Data _request = new();

    public override ViewType Type => ViewType.WoolWindowView;
    public override bool CacheMe => true;

    public Tab CurrentTab
    {
        get => _tabSwitch.CurrentTab<Tab>();
        set
        {
            _tabSwitch.SetTabAsync(value, _ => OnTabChanged());
            _tabs.Selected = (int)value;
            Achievements.CurrentTab = value;
        }
    }

    [Inject] private IAchievementsService Achievements { get; set; } = null!;

    /// <summary>Also unsubscribes the wall. The closed window stays in memory, and its wall would otherwise go on updating.</summary>
    public override void ClearCollectors()
    {
        base.ClearCollectors();
        _wall.ClearCollectors();
    }

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        // Opening the window already plays a transition, so the first tab is shown without one.
        _tabSwitch = new();
        _request = data as Data ?? _request;
        CurrentTab = (data as Data)?.TabToOpen ?? Achievements.CurrentTab;
        if (data is not Data { IsReturn: true }) _wall.Posts.ScrollToTop();

        Subscribe(_tabs.Selection, index => CurrentTab = (Tab)index, andInvoke: false);
        LateUpdateReaction(FillTab);
        LateUpdateReaction(CheckAlerts);
    }

    private void OnTabChanged()
    {
        var tab = CurrentTab;
        _wall.Active = tab == Tab.Wall;
        _achievements.Active = tab == Tab.Achivements;
        _level.Active = tab == Tab.Level;
        SetLateUpdateDirty();
    }

    private void FillTab()
    {
        if (_wall.Active) _wall.Fill(ViewContextCurrent);
        else if (_achievements.Active) _achievements.Fill(_request, ViewContextCurrent);
        else _level.Fill(ViewContextCurrent);
    }

    private void CheckAlerts()
    {
        _wallAlert.Check(AlertType.StoriesUnlocked);
        _achievementsAlert.Check(AlertType.AchievementUnlocked);
        _levelAlert.Check(AlertType.LevelChangedAlert);
    }
}
