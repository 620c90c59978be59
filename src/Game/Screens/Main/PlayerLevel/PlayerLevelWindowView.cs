using Game.Screens.Main.MainMenu;

namespace Game.Screens.Main.PlayerLevel;

/// <summary>The tabs of the level window, in order.</summary>
public enum PlayerLevelWindowViewTab { Upgrade, Statistic }

/// <summary>The player's character, and below it two tabs: the current and the next level, and the statistics.</summary>
public sealed partial class PlayerLevelWindowView : SecondaryScreen
{
    private readonly TabSwitchEffect _tabSwitch = new();
    private readonly PlayerLevelUpgradeView _upgradeView = new();
    private readonly PlayerLevelStatisticView _statisticView = new();
    private Tabs _tabs = null!;

    public override ViewType Type => ViewType.PlayerLevelWindowView;

    protected override GameObject Layout() => new WindowFrame(Texts.UiLevelTitle)
    {
        Content = { Gap = Space.L },
        Children =
        [
            Nested(new MuseumView()),
            _tabs = new Tabs(new Tab(Texts.UiLevelLevel) { Name = "LevelTab" }, new Tab(Texts.UiLevelStatistics) { Name = "StatisticsTab" })
            {
                Page = { Padding = Space.Window },
                Children = [_upgradeView, _statisticView],
            },
        ],
    };

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        _tabs.Selected = (int)PlayerLevelWindowViewTab.Upgrade;
        Subscribe(_tabs.Selection, index => _tabSwitch.SetTabAsync((PlayerLevelWindowViewTab)index, OnTabChanged));
    }

    private void OnTabChanged(PlayerLevelWindowViewTab tab)
    {
        if (IsDestroyed) return;
        if (tab == PlayerLevelWindowViewTab.Upgrade) _upgradeView.Fill(ViewContextCurrent);
        else _statisticView.Fill(new Void());
        _upgradeView.Active = tab == PlayerLevelWindowViewTab.Upgrade;
        _statisticView.Active = !_upgradeView.Active;
    }
}
