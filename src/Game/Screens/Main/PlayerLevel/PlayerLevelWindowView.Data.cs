namespace Game.Screens.Main.PlayerLevel;

partial class PlayerLevelWindowView
{
    /// <summary>Opens the level window.</summary>
    public sealed class Data : ViewShowRequest
    {
        public override ViewType ViewType => ViewType.PlayerLevelWindowView;
        public override bool IsFullScreenView { get; set; } = true;
        public override bool InitiatedByPlayerInput { get; set; } = true;
    }
}
