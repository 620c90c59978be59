namespace Game.Screens.Main.MainMenu;

partial class MainMenuWindowView
{
    /// <summary>Opens the main screen.</summary>
    public sealed class Data : ViewShowRequest
    {
        public override ViewType ViewType => ViewType.MainMenuWindowView;

        public override bool IsFullScreenView { get; set; } = true;
    }
}
