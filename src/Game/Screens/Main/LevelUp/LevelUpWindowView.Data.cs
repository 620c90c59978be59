namespace Game.Screens.Main.LevelUp;

partial class LevelUpWindowView
{
    /// <summary>Asks for the celebration of one level.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.LevelUpWindowView;

        /// <summary>Takes the level. The window runs it while it is filled, before it reads the new level.</summary>
        public Action? OnShow { get; init; }
    }
}
