using Game.Tutorial.Highlights;

namespace Game.Screens.Features.Investments;

partial class InvestGoalsTabView
{
    private const float StakesBottom = 30;

    private readonly InvestGoalTabButton[] _tabs = [new() { Name = "Money" }, new() { Name = "Respect" }, new() { Name = "Knowledge" }];
    private readonly InvestGoalRadioButton[] _radioButtons =
        [new("items/umbrella") { Name = "Low" }, new("items/dice") { Name = "Mid" }, new("items/rocket") { Name = "High" }];
    private readonly InvestGoalInvestmentInfo _investmentInfo = new();
    private readonly InvestGoalActionButton _actionButton = new();
    private readonly InvesmentGraphInnerView _investmentGraph = new()
    {
        Place = Place.Inset(Space.L, InvestGoalInvestmentInfo.HeaderHeight + 18, Space.L, 462),
        Components = [new TutorialTarget("questWindowView.investGraph")],
    };
    private readonly AccountantsNote _note = new()
    {
        Place = Place.Top(InvestGoalInvestmentInfo.HeaderHeight + 28, sides: 60),
        IsTaped = true,
        Active = false,
    };
    private readonly Tooltip _investStartedNotification = new(Texts.UiInvestRunning, tail: TailSide.Bottom)
    {
        Name = "OneAtATime",
        Place = Place.BottomCentre(StakesBottom + InvestGoalRadioButton.Height + 14),
    };

    /// <inheritdoc cref="InvesmentGraphInnerView.ResultLayer"/>
    public GameObject ResultLayer => _investmentGraph.ResultLayer;

    protected override GameObject Layout() => new Column
    {
        Name = "InvestTab",
        Place = Place.Grow(),
        Padding = (4, 2, 4, 6),
        Children =
        [
            new Row { Name = "Slots", Place = Place.Sized(height: InvestGoalTabButton.Height), Gap = Space.M, Children = [.. _tabs] },
            new GameObject("Offer")
            {
                Place = Place.Grow(), Children = [_investmentInfo, _investmentGraph, _note, Stakes(), _investStartedNotification],
            },
            new Spacer(18),
            _actionButton,
        ],
    };

    private Row Stakes()
    {
        // Leaves room for the ring around the selected stake.
        var frame = new TapeFrame { Place = Place.Inset(by: -16).Floating(), Active = false };
        return new()
        {
            Name = "Stakes",
            Place = Place.Bottom(StakesBottom, InvestGoalRadioButton.Height, sides: Space.L),
            Gap = 28,
            Components = [new TutorialTarget("questWindowView.investStakes"), new CustomFrameHighlighter(frame)],
            Children = [frame, .. _radioButtons],
        };
    }
}
