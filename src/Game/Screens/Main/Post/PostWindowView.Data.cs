namespace Game.Screens.Main.Post;

partial class PostWindowView
{
    /// <summary>Asks for the post about a purchase.</summary>
    public sealed class Data : ViewShowRequest
    {
        public override ViewType ViewType => ViewType.PostWindowView;
        public override bool ForceUpdateBackground { get; set; } = true;

        /// <summary>Without one the post shows the character as it is.</summary>
        public RespectBoosterPrototype? Item { get; init; }

        /// <summary>Makes the purchase, before the picture is taken.</summary>
        public Action? OnOpenedAction { get; init; }

        public Action? OnCloseAction { get; init; }
    }
}
