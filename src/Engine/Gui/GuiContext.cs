namespace Engine.Gui;

/// <summary>An event together with the control that it belongs to.</summary>
/// <param name="Position">For a drag: the new position of the control or of its knob.</param>
internal readonly record struct GuiInput(GuiControl? Target, GuiEvent Event, Vector2 Position = default);

/// <summary>The state behind <see cref="Gui"/> for one world. This part runs the passes.</summary>
internal sealed partial class GuiContext
{
    private readonly List<Keystroke> _strokes = [];
    private GuiInput _input;
    private GuiPage? _page;

    public GuiSkin Skin { get; set; } = new();

    public bool Changed { get; set; }

    public string Tooltip { get; private set; } = "";

    public float Scale { get; set; }

    public Color Color { get; set; }

    public Color BackgroundColor { get; set; }

    public Color ContentColor { get; set; }

    public int Subject { get; set; }

    public GuiEvent Event => _input.Event;

    // Only the last pass of a frame shows its controls. The others just find the control that the event belongs to.
    private bool IsRepaint => _input.Event.Type == GuiEventType.Repaint;

    public void RunPasses(GuiPage page, IReadOnlyList<GuiInput> inputs)
    {
        World.Local<GuiLayer>().BringToFront();
        UpdateFocus();
        CollectStrokes();
        for (var i = 0; i < _strokes.Count; i++) RunKeyPass(page, _strokes[i]);
        for (var i = 0; i < inputs.Count; i++) RunPass(page, inputs[i]);
        RunPass(page, default);
        if (page.IsRunning) page.Container.LayOutContents();
        ReleaseHolds(page.Holds);
    }

    private static void ReleaseHolds(List<GuiHold> holds)
    {
        for (var i = holds.Count - 1; i >= 0; i--)
        {
            if (holds[i].Control.IsHeld) continue;
            holds[i].Release();
            holds.RemoveAt(i);
        }
    }

    // Text typed in one frame is one event. Keys are separate, because each applies to the text that the page made of the last one.
    private void CollectStrokes()
    {
        _strokes.Clear();
        for (var i = 0; i < Keyboard.Strokes.Count; i++)
        {
            var stroke = Keyboard.Strokes[i];
            if (stroke.Key == Key.None && _strokes is [.., { Key: Key.None } last])
            {
                _strokes.RemoveAt(_strokes.Count - 1);
                stroke = stroke with { Text = last.Text + stroke.Text };
            }

            _strokes.Add(stroke);
        }
    }

    private void RunKeyPass(GuiPage page, Keystroke stroke)
    {
        var field = FocusedField;
        RunPass(page, new GuiInput(field, new GuiEvent(GuiEventType.KeyDown, stroke.Key, stroke.Text, stroke.Shift, stroke.Control)));

        // Enter leaves a single-line field, but only after the page has seen it.
        var isEntered = stroke.Key == Key.Enter && field is { HasFocus: true, IsMultiline: false };
        if (isEntered && field!.Page == page) Keyboard.FocusedInput = null;
    }

    private void RunPass(GuiPage page, GuiInput input)
    {
        if (FocusedField is { } field && field.Page == page) page.Hold(field);
        Draw(page, input);

        // An event has not reached its control yet if that was not called.
        var mustRepeat = false;
        foreach (var hold in page.Holds)
            if (IsRepaint || hold.Control == input.Target) mustRepeat |= hold.TryGoByPlace();
        if (mustRepeat) Draw(page, input);
        foreach (var hold in page.Holds) hold.EndPass(IsRepaint);
    }

    private void Draw(GuiPage page, GuiInput input)
    {
        // The page may have closed itself in the pass before.
        if (!page.IsRunning) return;

        _page = page;
        _input = input;
        Changed = false;
        Tooltip = "";
        Scale = 1;
        Color = Color.White;
        BackgroundColor = Color.White;
        ContentColor = Color.White;
        Subject = 0;
        _nextName = "";
        _textBefore = null;
        foreach (var hold in page.Holds) hold.StartPass();
        BeginContainer(GuiControlKind.Area, page.Container);
        Log.Guard(page.Draw, page);

        // Also those that the page has left open, for instance because it threw an exception.
        while (_openContainers.Count > 0) EndInnermostContainer();
        _page = null;
    }
}
