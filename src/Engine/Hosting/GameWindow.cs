using System.Diagnostics;

namespace Engine.Hosting;

/// <summary>A native window that shows one world at a time and feeds it the pointer and the keys.</summary>
public sealed class GameWindow : IDisposable
{
    private const int IconPixels = 128;
    private const int UnattendedDrawInterval = 4;
    private const double LongestStep = 0.5;
    private static readonly TimeSpan LongestSleep = TimeSpan.FromSeconds(1);

    private readonly WindowOptions _options;
    private readonly NativeWindow _native;
    private readonly WindowEvents _events;
    private readonly GlDevice _device;
    private readonly Renderer _renderer;
    private readonly MemorySweeper _sweeper = new();
    private Task<PixelBlock>? _icon;
    private World? _world;
    private SoundOutput? _sound;
    private int _wholePresentsDue;
    private volatile bool _isAskedToClose;

    /// <exception cref="HostException">There is no display, or no OpenGL 3.3.</exception>
    public GameWindow(WindowOptions options)
    {
        _options = options;

        // Started before the window, this also has the SVG library warmed up by the time the first picture is needed.
        _icon = Task.Run(() => (Sprite.Find(options.Icon) ?? Sprite.Missing).Drawing!.Rasterise(IconPixels, IconPixels, trim: false));
        _ = Task.Run(GlyphAtlas.WarmUp);
        _native = new NativeWindow(options);
        _events = new WindowEvents(_native);
        _device = new GlDevice(NativeWindow.FindGlFunction);
        _renderer = new Renderer(_device) { Ground = options.Ground, IsPatient = options.IsHidden };
    }

    public IShell Shell { get; } = new DesktopShell();

    public Vector2 PixelSize => _native.PixelSize;

    public bool IsClosed => _events.IsClosed || _isAskedToClose;

    /// <summary>It has the keyboard or the mouse. Otherwise only every fourth frame is drawn.</summary>
    public bool HasAttention => _events.HasAttention;

    /// <summary>How often the world has felt the pointer go down and up again.</summary>
    public int Taps { get; private set; }

    /// <summary>How long the last frame's updates, layout and draw calls took, without the wait for its pixels.</summary>
    public TimeSpan WorkTime { get; private set; }

    /// <summary>How long the last frame of <see cref="Run"/> took, up to its picture in the window.</summary>
    public TimeSpan FrameTime { get; private set; }

    private World World => _world ?? throw new InvalidOperationException("The window shows no world; call Show first.");

    /// <summary>Makes this the world that is drawn, in place of the last one.</summary>
    public void Show(World world)
    {
        _sound?.Dispose();
        _sound = null;
        (_world = world).Enter();
        World.Local<Painter>().Renderer = _renderer;
        _device.Textures.DeleteAllButRasters(except: _renderer.Frame);
        _renderer.Invalidate();
        if (!_options.IsHidden) Screen.Resize(PixelSize);
    }

    /// <summary>
    /// For the wait until the first world is ready: draws shapes and a letter in the colour of the ground. The window then is no longer
    /// black, and the code and shaders of a frame are compiled.
    /// </summary>
    internal void Rehearse()
    {
        using var world = new World();
        var letter = new Label("0", new TextStyle(32, FontWeight.Bold)) { Color = _options.Ground };
        world.Canvas.AddChild(new Box(_options.Ground, Corners.Round) { Place = Place.Centre(400, 400), Children = [letter] });
        Show(world);
        Step();
    }

    /// <summary>Runs frames until the window is closed or the world asks to quit. Out of sight, the world is away and all sleeps.</summary>
    /// <param name="until">A further reason to stop.</param>
    public void Run(Func<bool>? until = null)
    {
        var last = Stopwatch.GetTimestamp();
        while (!IsClosed && !World.IsQuitRequested && until?.Invoke() != true)
        {
            var start = Stopwatch.GetTimestamp();
            var elapsed = Stopwatch.GetElapsedTime(last, start);
            last = start;
            if (World.IsAway) World.PassTime(elapsed);
            Step(World.IsAway ? 0 : Math.Min(elapsed.TotalSeconds, LongestStep));
            _sweeper.SweepIfDue(_events.SinceLast);
            FrameTime = Stopwatch.GetElapsedTime(start);

            // Opening the sound device takes a while, which should not delay the first picture.
            _sound ??= new SoundOutput();
            if (World.IsAway) WindowEvents.WaitForNext(LongestSleep);
            else SleepOut(_native.FrameSeconds - Stopwatch.GetElapsedTime(start).TotalSeconds);
        }
    }

    /// <summary>One frame, from the system's events to the picture in the window.</summary>
    public void Step(double seconds = World.FrameSeconds)
    {
        if (Screen.PixelSize != PixelSize)
        {
            Screen.Resize(PixelSize);
            _events.IsExposed = true;
        }

        _events.Pump();
        World.SetAway(_events.IsOutOfSight);
        if (World.IsAway) return;

        _renderer.IsDue = HasAttention || _events.IsExposed || Time.FrameCount % UnattendedDrawInterval == 0;
        var (start, waited) = (Stopwatch.GetTimestamp(), _device.Waited);
        World.Step(seconds);
        WorkTime = Stopwatch.GetElapsedTime(start) - (_device.Waited - waited);
        _renderer.IsDue = false;
        if (Pointer.WentUp) Taps++;
        Present();
        _native.ShowHand(Pointer.IsOverControl);
        _native.TakeText(Keyboard.WantsText);
        if (_icon is { IsCompleted: true }) AdoptIcon(_icon);
    }

    /// <summary>Has all of the next frame drawn, as if everything had moved.</summary>
    public void Invalidate() => _renderer.Invalidate();

    /// <summary>Draws the world as it stands and reads the pixels back.</summary>
    public Snapshot TakeSnapshot()
    {
        World.Canvas.LayOutNow();
        _renderer.Draw();
        var frame = _renderer.Frame;
        return new Snapshot(frame.Width, frame.Height, _device.Read(frame), Screen.PixelSize, _options.Ground);
    }

    /// <summary>Ends <see cref="Run"/>. May be called from any thread.</summary>
    public void Close()
    {
        _isAskedToClose = true;
        WindowEvents.Wake();
    }

    public void Dispose()
    {
        _sound?.Dispose();
        _native.Dispose();
    }

    private static void SleepOut(double seconds)
    {
        // A swap that waited for the display has used up the frame, all but a remainder that is not worth a sleep.
        if (seconds > 0.001) SDL.SDL3.SDL_DelayNS((ulong)(seconds * 1e9));
    }

    private void Present()
    {
        // Twice, because the buffer behind a resized window may follow one swap late.
        if (_events.IsExposed) (_events.IsExposed, _wholePresentsDue) = (false, 2);
        if (_wholePresentsDue == 0 && _renderer.Changed.IsEmpty) return;

        var place = PixelRect.Nearest(Screen.Viewport, Matrix3x2.Identity);
        var region = _device.KeepsWindowContent && _wholePresentsDue == 0
            ? _renderer.Changed.Moved(place.Left, place.Bottom)
            : new PixelRect(0, 0, (int)Screen.PixelSize.X, (int)Screen.PixelSize.Y);
        _device.Show(_renderer.Frame, place, region, _options.Ground);
        _native.Swap();
        (_renderer.Changed, _wholePresentsDue) = (default, Math.Max(0, _wholePresentsDue - 1));
    }

    private void AdoptIcon(Task<PixelBlock> icon)
    {
        _icon = null;
        if (icon.Exception?.InnerException is { } failure)
        {
            Log.Error($"The window keeps the system's icon: {failure.Message}");
            return;
        }

        using var pixels = icon.Result;
        _native.SetIcon(pixels);
    }
}
