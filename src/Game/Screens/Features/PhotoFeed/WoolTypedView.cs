using Game.Screens.Main.MainMenu;

namespace Game.Screens.Features.PhotoFeed;

/// <summary>The player's page in the photo feed: their wall with the neighbours' questions, their followers and their level.</summary>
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

    /// <summary>The closed window is kept, and its wall should not go on writing figures that nobody sees.</summary>
    public override void ClearCollectors()
    {
        base.ClearCollectors();
        _wall.ClearCollectors();
    }

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        // The screen is covered already, so the first tab of a showing needs no transition of its own.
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
        (_wall.Active, _achievements.Active, _level.Active) = (tab == Tab.Wall, tab == Tab.Achivements, tab == Tab.Level);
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
