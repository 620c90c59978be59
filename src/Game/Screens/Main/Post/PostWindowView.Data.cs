namespace Game.Screens.Main.Post;

partial class PostWindowView
{
    /// <summary>Opens the post about a purchase.</summary>
    public sealed class Data : ViewShowRequest
    {
        public override ViewType ViewType => ViewType.PostWindowView;
        public override bool ForceUpdateBackground { get; set; } = true;

        /// <summary>The purchased item. If it is null, the photo shows only the character.</summary>
        public RespectBoosterPrototype? Item { get; init; }

        /// <summary>Completes the purchase. Runs before the photo is drawn, so that it shows the new item.</summary>
        public Action? OnOpenedAction { get; init; }

        public Action? OnCloseAction { get; init; }
    }
}
