namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The game's window, in which the inspector draws its pages.</summary>
    public static partial class GameView
    {
        /// <summary>What the user last did in the inspector in this frame.</summary>
        public static LatestInteractionEvent LatestEvent
        {
            get => State.LatestEventFrame == Time.FrameCount ? State.LatestEvent : LatestInteractionEvent.None;
            internal set
            {
                State.LatestEvent = value;
                State.LatestEventFrame = Time.FrameCount;
            }
        }

        /// <summary>Whether the pointer is over the inspector. The game should then ignore it.</summary>
        public static bool MouseOverUI
        {
            get => Time.FrameCount - State.MouseOverFrame <= 1;
            internal set
            {
                if (value) State.MouseOverFrame = Time.FrameCount;
            }
        }

        public static float AspectRatio => Width / Height;

        public static Vector2 Resolution => Screen.Viewport.Size;

        public static float Width => Resolution.X;

        public static float Height => Resolution.Y;

        private static ViewState State => World.Local<ViewState>();

        /// <summary>Does nothing here. An editor would show the text for a moment.</summary>
        public static void ShowNotification(string text) => _ = text;

        private sealed class ViewState
        {
            public LatestInteractionEvent LatestEvent { get; set; }

            public int LatestEventFrame { get; set; } = -1;

            public int MouseOverFrame { get; set; } = int.MinValue / 2;

            public string Tooltip { get; set; } = " ";

            public string TooltipSource { get; set; } = "";

            public int TooltipDelay { get; set; }
        }
    }
}
