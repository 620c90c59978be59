namespace Game.Screens.Main.IncomeDetails;

partial class MoneyTimeDetails
{
    /// <summary>Opens the income details.</summary>
    public sealed class Data : ViewShowRequest
    {
        /// <summary>Distance between the top of the screen and the window.</summary>
        public int FromTop { get; init; } = 310;

        public override ViewType ViewType => ViewType.MoneyTimeDetailsWindowView;

        public override bool ForceUpdateBackground { get; set; } = true;
    }
}
