namespace Game.Screens.Features.Drones;

partial class DroneWindowView
{
    /// <summary>Asks for the window of this offer; without a request it shows the flying drone's.</summary>
    public sealed class Data(DroneInfo droneInfo) : ViewShowRequest
    {
        public DroneInfo DroneInfo => droneInfo;

        public bool OpenedFromOffer { get; init; }

        public override ViewType ViewType => ViewType.DroneWindowView;
    }
}
