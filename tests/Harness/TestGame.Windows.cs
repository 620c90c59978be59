namespace Harness;

public sealed partial class TestGame
{
    public ViewService Windows => Get<ViewService>();

    public ViewType TopWindow => Windows.LatestTopVisibleView.CurrentValue;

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
