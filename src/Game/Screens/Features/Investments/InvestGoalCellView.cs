using Game.Screens.Features.Goals;

namespace Game.Screens.Features.Investments;

/// <summary>An investment goal, with its payout and two more buttons to start it. The list that shows it handles the clicks.</summary>
public sealed class InvestGoalCellView : QuestViewCell
{
    private readonly Row _smallStakes = new()
    {
        Place = Place.Sized(height: ButtonSize.XS.Height),
        Gap = Space.M,
        Along = Align.Centre,
    };

    /// <summary>Starts the goal with a third of the full stake.</summary>
    public ActionButton StartButton33 { get; } = new(ButtonType.Action, "33%", ButtonSize.XS) { Name = "Start33", Width = 150 };

    /// <summary>Starts the goal with two thirds of the full stake.</summary>
    public ActionButton StartButton66 { get; } = new(ButtonType.Action, "66%", ButtonSize.XS) { Name = "Start66", Width = 150 };

    public void SetStartButtonInteractibe(bool isInteractable)
    {
        StartButton.Interactable = isInteractable;
        StartButton33.Interactable = isInteractable;
        StartButton66.Interactable = isInteractable;
    }

    protected override GameObject Layout()
    {
        var cell = base.Layout();
        _smallStakes.GameObject.AddChild(StartButton33);
        _smallStakes.GameObject.AddChild(StartButton66);
        StartButton.GameObject.Parent!.AddChild(_smallStakes);
        return cell;
    }

    protected override IEnumerable<IRewardInfo?> RewardsOf(QuestBase goal) =>
        goal is InvestGoal investment ? investment.PersistentRewards.Select(reward => reward.Info) : [];

    protected override void OnStateChanged(QuestBase goal)
    {
        _smallStakes.Active = goal.CanStart();
        base.OnStateChanged(goal);
        SetStartButtonInteractibe(goal.CanStart());
    }
}
