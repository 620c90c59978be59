namespace Tarnwick.Inspect;

public static partial class duvo
{
    public static partial class GameView
    {
        /// <summary>
        /// Draws pages over the running game: at scale 1 in a window that can be moved, otherwise over the whole screen. Its owner keeps it
        /// and calls <see cref="Render(IDUVO)"/> from a <see cref="GuiPage"/>.
        /// </summary>
        public sealed class Window
        {
            private const float LeastVisible = 10;
            private const float TitleHeight = 40;

            // At its own scale of 1 its text would be 6 pixels high in a window of 540 x 960.
            private const float MovableScale = 2;

            private readonly Action _drawPage;
            private Rect _windowRect;
            private Vector2 _scrollPosition;
            private IDUVO? _target;

            public Window(float upscale)
            {
                Upscale = upscale;
                _windowRect = new Rect(20, 50, 350 * upscale, 400 * upscale);
                _drawPage = DrawPage;
            }

            public float Upscale { get; set; }

            /// <summary>The height, in GUI units, that pages over the whole screen leave free at its top.</summary>
            public float Top { get; init; }

            /// <summary>The height, in GUI units, that pages over the whole screen leave free at its bottom.</summary>
            public float Bottom { get; set; }

            public bool UseWindow => MathF.Abs(Upscale - 1) < 0.000001f;

            private Vector2 ScreenSize => Screen.CanvasSize / Gui.Scale;

            public void Collapse() => _windowRect = new Rect(20, 50, 250, 350);

            public void Render(IDUVO target) => Render(target, target.GetNameForInspector());

            public void Render(IDUVO target, string windowName)
            {
                DuvoEditorOnly.ResetInspectionTarget(target);
                _target = target;
                Gui.Scale = UseWindow ? MovableScale : Upscale;
                if (UseWindow) DrawMovable(windowName);
                else DrawFullScreen();
            }

            private void DrawMovable(string title)
            {
                var position = Vector2.Clamp(_windowRect.Min, Vector2.Zero, ScreenSize - new Vector2(LeastVisible));
                _windowRect = Gui.Window(GetHashCode(), new Rect(position, _windowRect.Size), _drawPage, title);
                MouseOverUI = _windowRect.Contains(Gui.PointerPosition);
            }

            private void DrawFullScreen()
            {
                Gui.BeginArea(new Rect(0, Top, ScreenSize.X, ScreenSize.Y - Top - Bottom), Gui.Skin.Area);
                DrawPage();
                Gui.EndArea();
                MouseOverUI = true;
            }

            private void DrawPage()
            {
                PaintingGameViewUI = true;
                DuvoEditorOnly.StartObject();
                try
                {
                    // The view shrinks to the room above the tooltip line.
                    _scrollPosition = Gui.BeginScrollView(_scrollPosition, Gui.MinHeight(ScreenSize.Y - Top - Bottom));
                    if (!FullWindow.ShowingPopup()) _target!.Inspect();
                }
                catch (Exception exception)
                {
                    if (!IsExitGUIException(exception)) Log.Exception(exception, _target);
                }
                finally
                {
                    DuvoEditorOnly.EndObject();
                    Gui.EndScrollView();
                    WriteTooltip();
                    PaintingGameViewUI = false;
                }

                if (UseWindow) Gui.DragWindow(new Rect(0, 0, _windowRect.Width, TitleHeight));
            }
        }

        // A tooltip can still be read for a while after the pointer has left its control.
        private static void WriteTooltip()
        {
            const int PassesShown = 50;
            var state = State;
            if (Gui.Tooltip != "")
            {
                state.TooltipDelay = PassesShown;
                if (state.TooltipSource != Gui.Tooltip) state.Tooltip = $"{Msg.ToolTip.GetText()}:{Gui.Tooltip}";
                state.TooltipSource = Gui.Tooltip;
            }
            else if (--state.TooltipDelay <= 0)
            {
                state.TooltipSource = "";
                state.Tooltip = " ";
            }

            state.Tooltip.DuvoLabel(Styles.HintText).Nl();
        }
    }
}
