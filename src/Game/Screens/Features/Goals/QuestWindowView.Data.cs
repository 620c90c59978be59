namespace Game.Screens.Features.Goals;

partial class QuestWindowView
{
    /// <summary>The tabs of the goals window. The save stores the last one shown by its number.</summary>
    public enum Tab
    {
        Goal = 0,
        InvestGoal = 1,
    }

    /// <summary>Opens the goals window.</summary>
    public sealed class Data : ViewShowRequest
    {
        public override ViewType ViewType => ViewType.QuestWindowView;

        public override bool IsFullScreenView { get; set; } = true;
    }
}
