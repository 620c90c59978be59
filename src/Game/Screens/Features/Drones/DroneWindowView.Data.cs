namespace Game.Screens.Features.Drones;

partial class DroneWindowView
{
    /// <summary>Opens the drone window with this offer. Opened without a request, the window shows the flying drone's offer.</summary>
    public sealed class Data(DroneInfo droneInfo) : ViewShowRequest
    {
        public DroneInfo DroneInfo => droneInfo;

        public bool OpenedFromOffer { get; init; }

        public override ViewType ViewType => ViewType.DroneWindowView;
    }
}
