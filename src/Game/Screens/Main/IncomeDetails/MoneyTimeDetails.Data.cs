namespace Game.Screens.Main.IncomeDetails;

partial class MoneyTimeDetails
{
    /// <summary>Opens the income details.</summary>
    public sealed class Data : ViewShowRequest
    {
        /// <summary>How far below the top of the screen the window begins.</summary>
        public int FromTop { get; init; } = 310;

        public override ViewType ViewType => ViewType.MoneyTimeDetailsWindowView;

        public override bool ForceUpdateBackground { get; set; } = true;
    }
}
