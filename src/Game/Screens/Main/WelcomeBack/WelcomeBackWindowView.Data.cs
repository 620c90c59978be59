namespace Game.Screens.Main.WelcomeBack;

partial class WelcomeBackWindowView
{
    /// <summary>Opens the report on the income while the player was away, or on that of a time skip.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.WelcomeBack;

        public required TimeSpan OfflineSpan { get; set; }

        /// <summary>The result of this span. The window may have to wait, and other absences may follow meanwhile.</summary>
        public required OfflineIncomeData Income { get; set; }

        /// <summary>Makes this the report on another absence too.</summary>
        public void Add(TimeSpan span, OfflineIncomeData income)
        {
            OfflineSpan += span;
            Income = Income.FollowedBy(income);
        }
    }
}
