namespace Game.Screens.Main.Popups;

partial class WarningWindowView
{
    /// <summary>Opens a popup with a warning.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.WarningPopUp;

        public string Header { get; init; } = "";
        public string Text { get; init; } = "";
    }
}
