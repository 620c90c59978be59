namespace Game.Screens.Main.LevelUp;

partial class LevelUpWindowView
{
    /// <summary>Opens the level-up window for one level.</summary>
    public sealed class Data : PopUpViewShowRequest
    {
        public override ViewType ViewType => ViewType.LevelUpWindowView;

        /// <summary>Raises the level. Runs when the window is filled, before it reads the new level.</summary>
        public Action? OnShow { get; init; }
    }
}
