namespace Game.Screens.Main.Career;

partial class CareerWindowView
{
    /// <summary>Opens the career window.</summary>
    public sealed class Data : ViewShowRequest
    {
        public override ViewType ViewType => ViewType.CareerWindowView;
        public override bool IsFullScreenView { get; set; } = true;
        public override bool InitiatedByPlayerInput { get; set; } = true;
    }
}
