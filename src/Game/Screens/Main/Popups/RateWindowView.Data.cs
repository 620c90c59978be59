namespace Game.Screens.Main.Popups;

partial class RateWindowView
{
    /// <summary>Queues the popup that asks for a rating.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.RateWindowView;
    }
}
