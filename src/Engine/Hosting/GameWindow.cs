using System.Diagnostics;

namespace Engine.Hosting;

/// <summary>A native window that shows one world at a time and passes pointer and keyboard events to it.</summary>
public sealed class GameWindow : IDisposable
{
    private const int IconPixels = 128;
    private const double MaxStep = 0.5;

    // One in so many frames is drawn. The others are only updated, which takes a small part of the time.
    private const int IdleDrawInterval = 3;
    private const int UnattendedDrawInterval = 12;

    // Waking up takes longer than a frame that is not drawn. So while there is no input, the window sleeps until a frame has to be drawn,
    // and then makes up for those before it.
    private static readonly TimeSpan TimeUntilRest = TimeSpan.FromSeconds(0.2);
    private static readonly TimeSpan TimeUntilIdle = TimeSpan.FromSeconds(5);
    private static readonly TimeSpan MaxSleep = TimeSpan.FromSeconds(1);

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

        // Starts before the window opens, so that the SVG library is loaded by the time the first picture is needed.
        _icon = Task.Run(() => (Sprite.Find(options.Icon) ?? Sprite.Missing).Drawing!.Rasterise(IconPixels, IconPixels, trim: false));
        _ = Task.Run(GlyphAtlas.WarmUp);
        _native = new NativeWindow(options);
        _native.EndWithSession(Ending);
        _events = new WindowEvents(_native, Ending);
        _device = new GlDevice(NativeWindow.FindGlFunction);
        _renderer = new Renderer(_device) { Background = options.Background, WaitsForPictures = options.IsHidden };
    }

    public IShell Shell { get; } = new DesktopShell();

    public Vector2 PixelSize => _native.PixelSize;

    public bool IsClosed => _events.IsClosed || _isAskedToClose;

    /// <summary>Whether the window has the keyboard focus or the mouse over it. Otherwise it draws fewer frames.</summary>
    public bool HasAttention => _events.HasAttention;

    /// <summary>The number of pointer releases that the world has handled.</summary>
    public int Taps { get; private set; }

    /// <summary>The duration of the last frame's updates, layout and draw calls, without waiting for the rasteriser.</summary>
    public TimeSpan WorkTime { get; private set; }

    /// <summary>The duration of the last frame of <see cref="Run"/>, until it was shown in the window.</summary>
    public TimeSpan FrameTime { get; private set; }

    internal Ending Ending { get; } = new();

    private int DrawInterval =>
        !HasAttention ? UnattendedDrawInterval
        : _events.SinceLastAction > TimeUntilIdle ? IdleDrawInterval
        : 1;

    private int FramesUntilDrawn =>
        Screen.IsDrawRequested || _events.SinceLast < TimeUntilRest
            ? 1
            : (DrawInterval - Time.FrameCount % DrawInterval) % DrawInterval + 1;

    private static TimeSpan FrameLength => TimeSpan.FromSeconds(1.0 / Time.TargetFrameRate);

    private World World => _world ?? throw new InvalidOperationException("The window shows no world; call Show first.");

    /// <summary>Shows this world in place of the previous one.</summary>
    public void Show(World world)
    {
        EndSound();
        _world = world;
        _world.Enter();
        Ending.Watch(world);
        World.Local<Painter>().Renderer = _renderer;
        _device.Textures.DeleteAllButRasters(except: _renderer.Frame);
        _renderer.Invalidate();
        if (!_options.IsHidden) Screen.Resize(PixelSize);
    }

    /// <summary>
    /// Draws a frame while the game is still loading, so that the code and shaders for it are compiled. It consists of a shape and a
    /// letter in the background colour, so the window just shows that colour.
    /// </summary>
    internal void WarmUp()
    {
        // Compiling takes a while. Until something is shown, the system leaves the window black or shows what was behind it.
        _device.Clear(new PixelRect(0, 0, (int)PixelSize.X, (int)PixelSize.Y), _options.Background);
        _native.Swap();

        using var world = new World();
        var letter = new Label("0", new TextStyle(32, FontWeight.Bold)) { Color = _options.Background };
        world.Canvas.AddChild(new Box(_options.Background, Corners.Round) { Place = Place.Centre(400, 400), Children = [letter] });
        Show(world);
        Step();
    }

    /// <summary>
    /// Runs frames until the window is closed or the world requests to quit. While the window is minimised, no frame runs.
    /// </summary>
    /// <param name="until">A further condition to stop at.</param>
    public void Run(Func<bool>? until = null)
    {
        var last = Stopwatch.GetTimestamp();
        var frames = 1;
        while (!IsClosed && !World.IsQuitRequested && until?.Invoke() != true)
        {
            var start = Stopwatch.GetTimestamp();
            var elapsed = Stopwatch.GetElapsedTime(last, start);
            last = start;
            if (World.IsAway) World.PassTime(elapsed);

            // Input may have ended the sleep early.
            frames = Math.Clamp((int)Math.Round(elapsed / FrameLength), 1, frames);
            Step(World.IsAway ? 0 : Math.Min(elapsed.TotalSeconds, MaxStep), frames);

            // It can take longer than a frame, which would interrupt an animation.
            if (!Screen.IsDrawRequested) _sweeper.SweepIfDue(_events.SinceLast, _sound);
            FrameTime = Stopwatch.GetElapsedTime(start);

            // After the first frame, because opening the sound device keeps a core busy for a while.
            if (_sound is { IsOutdated: true }) EndSound();
            _sound ??= new SoundOutput();
            frames = FramesUntilDrawn;
            if (World.IsAway) _events.WaitForNext(MaxSleep);
            else if (frames > 1) _events.WaitForNext(FrameLength * frames - Stopwatch.GetElapsedTime(start));
            Sleep(FrameLength - Stopwatch.GetElapsedTime(start));
        }
    }

    /// <summary>Runs one frame: handles the system's events, updates the world and shows the picture.</summary>
    public void Step(double seconds = World.FrameSeconds) => Step(seconds, frames: 1);

    /// <summary>Draws the next frame in full, even where nothing has changed.</summary>
    public void Invalidate() => _renderer.Invalidate();

    /// <summary>Draws the current state of the world and returns the pixels.</summary>
    public Snapshot TakeSnapshot()
    {
        World.Canvas.LayOutNow();
        _renderer.Draw();
        var frame = _renderer.Frame;
        return new Snapshot(frame.Width, frame.Height, _device.Read(frame), Screen.PixelSize, _options.Background);
    }

    /// <summary>Ends <see cref="Run"/>. Can be called from any thread.</summary>
    public void Close()
    {
        _isAskedToClose = true;
        WindowEvents.Wake();
    }

    /// <summary>Takes the window off the screen. The game can then save in peace, even on a disk that makes it wait.</summary>
    internal void Hide()
    {
        Ending.EnterSystem();
        _native.Hide();
        Ending.LeaveSystem();
    }

    public void Dispose()
    {
        _sound?.Dispose();
        _native.Dispose();
    }

    private void EndSound()
    {
        _sound?.Dispose();
        _sound = null;
    }

    private void Step(double seconds, int frames)
    {
        if (Screen.PixelSize != PixelSize)
        {
            Screen.Resize(PixelSize);
            _events.IsExposed = true;
        }

        _events.Pump();
        _events.KeepDisplayOn(Screen.NeverSleeps);
        if (IsClosed) return;

        World.SetAway(_events.IsOutOfSight);
        for (var left = frames; left > 0 && !IsClosed && !World.IsAway && !World.IsQuitRequested; left--) RunFrame(seconds / frames);
    }

    private void RunFrame(double seconds)
    {
        _renderer.IsDue = _events.IsExposed || Time.FrameCount % DrawInterval == 0;
        var start = Stopwatch.GetTimestamp();
        var waitTimeBefore = _device.WaitTime;
        World.Step(seconds);
        WorkTime = Stopwatch.GetElapsedTime(start) - (_device.WaitTime - waitTimeBefore);
        _renderer.IsDue = false;
        if (Pointer.WentUp) Taps++;
        Ending.EnterSystem();
        Present();
        _native.ShowHand(Pointer.IsOverControl);
        _native.TakeText(Keyboard.WantsText);
        if (_icon is { IsCompleted: true }) SetIcon(_icon);
        Ending.LeaveSystem();
    }

    private static void Sleep(TimeSpan time)
    {
        // If the swap has waited for the display, hardly any time is left, and a sleep could take too long.
        if (time > TimeSpan.FromMilliseconds(1)) SDL.SDL3.SDL_DelayNS((ulong)time.TotalNanoseconds);
    }

    private void Present()
    {
        // Twice, because a resized window's back buffer may get its new size only after the next swap.
        if (_events.IsExposed)
        {
            _events.IsExposed = false;
            _wholePresentsDue = 2;
        }

        if (_wholePresentsDue == 0 && _renderer.Changes.IsEmpty) return;

        var place = PixelRect.Nearest(Screen.Viewport, Matrix3x2.Identity);
        if (_device.KeepsWindowContent && _wholePresentsDue == 0)
        {
            foreach (var change in _renderer.Changes) Present(change.Moved(place.Left, place.Bottom));
        }
        else
        {
            Present(new PixelRect(0, 0, (int)Screen.PixelSize.X, (int)Screen.PixelSize.Y));
        }

        _native.Swap();
        _renderer.ClearChanges();
        if (_wholePresentsDue > 0) _wholePresentsDue--;

        void Present(PixelRect region) => _device.Show(_renderer.Frame, place, region, _options.Background);
    }

    private void SetIcon(Task<PixelBlock> icon)
    {
        _icon = null;
        if (icon.Exception?.InnerException is { } failure)
        {
            Log.Error($"The window's icon cannot be drawn: {failure.Message}");
            return;
        }

        using var pixels = icon.Result;
        _native.SetIcon(pixels);
    }
}
