namespace Game.Screens.Main.WelcomeBack;

partial class WelcomeBackWindowView
{
    /// <summary>Asks for the report on an absence or a time skip.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.WelcomeBack;

        public TimeSpan OfflineSpan { get; init; }
    }
}
