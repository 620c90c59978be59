using Game.Screens.Features.Investments;
using Game.Screens.Main.TopBars;
using TabButton = Game.Ui.Controls.Toggles.Tab;

namespace Game.Screens.Features.Goals;

partial class QuestWindowView
{
    private readonly TopCommonView _topBar = new();
    private readonly QuestTabView _goalTab = new();
    private readonly InvestGoalsTabView _investGoalTab = new();
    private readonly AlertView _goalTabAlert = new(), _investGoalTabAlert = new();
    private readonly Tooltip _investLockedTooltip =
        new(icon: "lock") { Name = "InvestLocked", Place = Place.TopRight(64, 336), TailAt = -200 };
    private Tabs _tabs = null!;
    private TabButton _goalToggleButton = null!, _investGoalToggleButton = null!;

    protected override GameObject Layout()
    {
        _goalToggleButton = new(Texts.UiGoalsTabGoals) { Name = "GoalsTab", FollowsClicks = false, Children = [_goalTabAlert] };
        _investGoalToggleButton =
            new(Texts.UiGoalsTabInvest) { Name = "InvestmentsTab", FollowsClicks = false, Children = [_investGoalTabAlert] };
        return new("Goals")
        {
            Children =
            [
                new WindowFrame(Texts.UiGoalsTitle)
                {
                    TopBar = Nested(_topBar),
                    Children = [_tabs = new Tabs(_goalToggleButton, _investGoalToggleButton) { Children = [_goalTab, _investGoalTab] }],
                },
                _investLockedTooltip,
                _investGoalTab.ResultLayer,
            ],
        };
    }
}
