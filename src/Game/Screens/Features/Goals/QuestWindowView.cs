using Game.Screens.Main.MainMenu;

namespace Game.Screens.Features.Goals;

/// <summary>The goals and the investments, each on its tab.</summary>
public sealed partial class QuestWindowView : SecondaryScreen
{
    private TabSwitchEffect _tabSwitch = new();
    private bool _isTableFresh;
    private bool _updatingTable;

    public override ViewType Type => ViewType.QuestWindowView;

    public override bool CacheMe => true;

    /// <summary>The tab that was asked for last; set before the window reports the change of its inner state.</summary>
    public Tab CurrentTab { get; private set; }

    [Inject] private IQuestService Goals { get; set; } = null!;
    [Inject] private IInvestService Investments { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;

    public override void TryCloseView()
    {
        // A tutorial holds its token until it ends, and its next step may be waiting in another window.
        if (!ViewService.AnyHardDelayTokensActive || Tutorials.TutorialIsRun) base.TryCloseView();
    }

    public override void ClearCollectors()
    {
        base.ClearCollectors();
        _goalTab.ClearCollectors();
        _investGoalTab.ClearCollectors();
    }

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        if (!Investments.Enabled) Goals.CurrentTab = Tab.Goal;
        // After a reset the tab last asked for is no longer the one shown, and asking for it again would be ignored.
        if (CurrentTab != Goals.CurrentTab) (CurrentTab, _tabSwitch) = (Tab.Goal, new());

        BindClick(_goalToggleButton, () => SwitchTab(Tab.Goal));
        BindClick(_investGoalToggleButton, OnInvestTabClicked);
        Subscribe(Goals.KnowledgeAndLevelEnabled, isEnabled => _topBar.IsProgressShown = isEnabled);
        Subscribe(LifeCycle.SecondTick, _ => CheckAlerts());
        LateUpdateBind(Goals.Version);
        LateUpdateBind(Investments.Version);
        LateUpdateBind(Products.OnIAPBought);
        (_isTableFresh, _updatingTable) = (true, false);
        LateUpdateGate(() => !_updatingTable);
        LateUpdateReaction(Refresh);
        FinalizeTabSet(Goals.CurrentTab);
    }

    private void OnInvestTabClicked()
    {
        if (Investments.Enabled)
        {
            SwitchTab(Tab.InvestGoal);
            return;
        }
        var level = Resources.Get(Const.Settings.InvestGoals.LevelRequired);
        _investLockedTooltip.SetText(Texts.UiBoosterJobRequirement.F($"{Const.RichSprites.LEVEL}{level}"));
        _investLockedTooltip.Show();
    }

    private void SwitchTab(Tab tab)
    {
        if (!ViewService.AnyHardDelayTokensActive) _tabSwitch.SetTabAsync(CurrentTab = tab, FinalizeTabSet);
        ViewService.InnerStateChanged.OnNext(new());
    }

    private void FinalizeTabSet(Tab tab)
    {
        (Goals.CurrentTab, _tabs.Selected) = (tab, (int)tab);
        OxaInnerView shown = tab == Tab.Goal ? _goalTab : _investGoalTab, hidden = tab == Tab.Goal ? _investGoalTab : _goalTab;
        hidden.Initialize();
        hidden.ClearCollectors();
        hidden.Active = false;
        shown.Fill(ViewContextCurrent);
    }

    private void CheckAlerts()
    {
        _goalTabAlert.Check(AlertType.GoalTabAlert);
        _investGoalTabAlert.Check(AlertType.InvestGoalTabAlert);
    }

    // Cells change their goals and their heights, so all but the first table of a showing are faded in over the old one.
    private void Refresh()
    {
        CheckAlerts();
        var isOutOfDate = !_isTableFresh && Goals.CurrentTab == Tab.Goal;
        _isTableFresh = false;
        if (!isOutOfDate) return;

        _updatingTable = true;
        BlurTransitionSingleton.Behind(UpdateTable, ScreenBlurController.ProcessCommand.Nothing);
    }

    private void UpdateTable()
    {
        _updatingTable = false;
        if (_goalTab.GameObject.IsActiveInHierarchy) _goalTab.UpdateTable();
    }
}
