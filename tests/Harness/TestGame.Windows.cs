namespace Harness;

// What a player sees and does.
public sealed partial class TestGame
{
    private const double SecondsBetweenWishes = 0.6;
    private const int MostWindowsOnTheWayHome = 100;

    public ViewService Windows => Get<ViewService>();

    public ViewType TopWindow => Windows.LatestTopVisibleView.CurrentValue;

    public List<Uri> OpenedLinks => ((ClosedShell)World.Options.Shell).Opened;

    public GameObject Find(string path) => World.Find(path);

    public bool Shows(string path) => World.FindAll(path).Count > 0;

    /// <summary>What the label of that name reads, with plain spaces.</summary>
    public string TextOf(string path) => Find(path).Get<Label>()!.VisibleText.Replace('\u00a0', ' ');

    public List<string> TextsIn(string path) => [.. Find(path).GetAllInChildren<Label>().Select(label => label.VisibleText)];

    /// <summary>Taps the object of that name ("Shop/Buy") with a real pointer; throws when something covers it.</summary>
    public void Tap(string path) => World.Tap(path);

    /// <summary>Taps each after the pause that tells a new wish from a double click, and waits for what follows.</summary>
    public TestGame Choose(params string[] controls)
    {
        foreach (var control in controls)
        {
            Run(SecondsBetweenWishes);
            Tap(control);
            Settle();
        }

        return this;
    }

    /// <summary>Two clicks on one spot, whatever lies there by the second.</summary>
    public TestGame DoubleClick(string control, double secondsApart = 0.15)
    {
        Run(SecondsBetweenWishes);
        var spot = World.FindAll(control).First(World.CanReach).CanvasRect.Centre;
        World.TapAt(spot);
        Run(secondsApart);
        World.TapAt(spot);
        return this;
    }

    /// <summary>Shows the window and waits until it has come in.</summary>
    public TestGame Open(ViewShowRequest request, bool clearStack = false) => Open(request.ViewType, request, clearStack);

    public TestGame Open(ViewType type, ViewData? data = null, bool clearStack = false)
    {
        Windows.Show(type, data, clearStack);
        return Settle();
    }

    /// <summary>
    /// Waits until no window is being switched, and a little longer: for the entrance, but not for the next queued popup.
    /// </summary>
    public TestGame Settle()
    {
        RunUntil(() => Windows.IsIdle);
        Run(0.4);
        return this;
    }

    /// <summary>Plays on until the window is on top; its entrance has then only begun.</summary>
    public TestGame AwaitWindow(ViewType type)
    {
        RunUntil(() => TopWindow == type, what: $"{type} is on top");
        return this;
    }

    /// <summary>Closes windows and popups until only the main screen is left, or a tutorial begins.</summary>
    public TestGame GoHome()
    {
        for (var tries = 0; !Get<ITutorialService>().TutorialIsRun; tries++)
        {
            if (tries == MostWindowsOnTheWayHome) throw new TimeoutException($"There is no way home from {TopWindow}.");
            Run(1);
            if (TopWindow != ViewType.MainMenuWindowView) Escape();
            else if (!Windows.AnyPendingPopups) break;
        }

        return this;
    }

    public TestGame Escape()
    {
        World.Press(Key.Escape);
        return Settle();
    }

    /// <summary>The window of that class that is on the screen.</summary>
    public T Window<T>() where T : TypedView =>
        World.Canvas.GetInChildren<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} is not shown; {TopWindow} is on top.");

    /// <summary>Every text that can be read in the top window.</summary>
    public List<string> ShownTexts() => Windows.TryGetView(TopWindow, out var window, out _)
        ? [.. window.GameObject.GetAllInChildren<Label>().Select(label => label.VisibleText)]
        : [];
}
