namespace Engine.Objects;

/// <summary>
/// Where the canvas is in the window. It is 1080 units wide and at least 1920 high; in a wider window it is centred.
/// Pixels, like canvas units, are counted from the bottom left.
/// </summary>
public static class Screen
{
    public const float CanvasWidth = 1080;
    public const float MinCanvasHeight = 1920;

    /// <summary>The whole window.</summary>
    public static Vector2 PixelSize => World.Local<State>().PixelSize;

    /// <summary>The pixels that the canvas covers.</summary>
    public static Rect Viewport => World.Local<State>().Viewport;

    public static float PixelsPerUnit => Viewport.Width / CanvasWidth;

    public static Vector2 CanvasSize => World.Current.Canvas.Size;

    /// <summary>The share of the canvas that no notch covers. By default, all of it.</summary>
    public static Rect SafeArea
    {
        get => World.Local<State>().SafeArea;
        set => World.Local<State>().SafeArea = value;
    }

    /// <summary>Keeps the display on while the window has the keyboard.</summary>
    public static bool NeverSleeps
    {
        get => World.Local<State>().NeverSleeps;
        set => World.Local<State>().NeverSleeps = value;
    }

    /// <summary>Whether <see cref="RequestDraw"/> was called in this frame.</summary>
    internal static bool IsDrawRequested => World.Local<State>().RequestedFrame == Time.FrameCount;

    public static Vector2 ToCanvas(Vector2 pixel) => (pixel - Viewport.Min) / PixelsPerUnit;

    public static Vector2 ToPixel(Vector2 canvasPoint) => canvasPoint * PixelsPerUnit + Viewport.Min;

    /// <summary>
    /// Makes the window draw this frame. Without input it draws fewer frames than it updates, so an animation that the player watches
    /// calls this in each of its frames. Tweens with an end do so themselves.
    /// </summary>
    public static void RequestDraw() => World.Local<State>().RequestedFrame = Time.FrameCount;

    public static void Resize(Vector2 pixelSize)
    {
        var state = World.Local<State>();
        var window = Vector2.Max(pixelSize, new Vector2(2));
        state.PixelSize = window;
        var width = MathF.Min(window.X, MathF.Floor(window.Y * CanvasWidth / MinCanvasHeight));
        state.Viewport = new Rect(MathF.Floor((window.X - width) / 2), 0, width, window.Y);
        World.Current.Canvas.Place = Place.BottomLeft(0, 0, CanvasWidth, window.Y * CanvasWidth / width);
    }

    /// <summary>Makes graphics prepare for a picture of that scale, until the result is disposed. The canvas keeps its size.</summary>
    internal static IDisposable Magnify(float scale)
    {
        var state = World.Local<State>();
        var original = state.Viewport;
        state.Viewport = new Rect(original.Min, original.Size * scale);
        return R3.Disposable.Create(() => state.Viewport = original);
    }

    private sealed class State
    {
        public bool NeverSleeps { get; set; }

        public Vector2 PixelSize;
        public Rect Viewport;
        public Rect SafeArea = new(0, 0, 1, 1);
        public int RequestedFrame = -1;
    }
}
