namespace Engine.Gui;

/// <summary>What a pass stands for, and the control that it is about.</summary>
/// <param name="Value">Of a drag.</param>
internal readonly record struct GuiInput(GuiControl? Target, GuiEvent Event, Vector2 Value = default);

/// <summary>One world's GUI while it runs its passes.</summary>
internal sealed class GuiSession
{
    // Without a frame stands one that has not been shown yet: its controls cannot have been touched.
    private readonly List<(GuiKind Kind, GuiFrame? Frame)> _frames = [];
    private readonly GuiStyle _plain = new();
    private readonly List<Keystroke> _strokes = [];
    private GuiInput _input;
    private GuiPage? _page;
    private string _nextName = "";
    private (string Name, int Frame)? _wantedFocus;

    public GuiSkin Skin { get; set; } = new();
    public bool Changed { get; set; }
    public string Tooltip { get; private set; } = "";
    public float Scale { get; set; }
    public Color Color { get; set; }
    public Color BackgroundColor { get; set; }
    public Color ContentColor { get; set; }

    public GuiEvent Event => _input.Event;

    /// <summary>The innermost one that is open.</summary>
    public GuiWindow? Window => _frames.FindLast(static open => open.Kind == GuiKind.Window).Frame as GuiWindow;

    /// <summary>Of the field that was called last.</summary>
    public bool HasKeyboard { get; private set; }

    public string FocusedName => Focus?.FocusName ?? "";

    /// <summary>The pass in which the tree takes on what the calls say. All others only ask who was meant.</summary>
    private bool IsShown => _input.Event.Type == GuiEventType.Repaint;

    private GuiFrame? Frame => _page is null
        ? throw new InvalidOperationException("The GUI can only be called while a GuiPage draws.")
        : _frames[^1].Frame;

    private static GuiTextBox? Focus => Keyboard.Taker as GuiTextBox;

    public void Run(GuiPage page, IReadOnlyList<GuiInput> inputs)
    {
        World.Local<GuiLayer>().StayOnTop();
        if (_wantedFocus?.Frame < Time.FrameCount - 1) _wantedFocus = null;
        if (Pointer.WentDown && Focus is { IsUnderPointer: false }) Keyboard.Taker = null;
        Focus?.Blink();
        foreach (var stroke in Typed()) Type(page, stroke);
        for (var i = 0; i < inputs.Count; i++) Pass(page, inputs[i]);
        Pass(page, default);
        page.Frame.Arrange();
    }

    /// <summary>The control for this call, showing what it says; null when it has not been shown yet.</summary>
    public T? Take<T>(GuiKind kind, in GuiContent content, GuiStyle? style, ReadOnlySpan<GuiOption> options = default)
        where T : GuiControl, new()
    {
        var frame = Frame;
        if (frame?.Next<T>(kind, _page!, IsShown) is not { } control) return null;
        control.FocusName = _nextName;
        _nextName = "";
        if (control.IsHovered && !string.IsNullOrEmpty(content.Tooltip)) Tooltip = content.Tooltip;
        if (!IsShown) return control;

        style ??= _plain;
        var wish = WishOf(options, ref style);
        control.Show(content, style, new GuiPaint(Scale, Color, BackgroundColor, ContentColor), wish);
        if (kind is not (GuiKind.Frame or GuiKind.Window)) frame.Group.Items.Add(control.Box);
        return control;
    }

    public bool IsClicked(GuiControl? control)
    {
        var isClicked = control is not null && _input.Target == control && Event.Type == GuiEventType.Click;
        Changed |= isClicked;
        return isClicked;
    }

    /// <summary>Where a drag has brought the control; null when this pass is about something else.</summary>
    public Vector2? DragOf(GuiControl? control) =>
        control is not null && _input.Target == control && Event.Type == GuiEventType.Drag ? _input.Value : null;

    /// <param name="place">Follows the drag, and the limits that the options set to the width.</param>
    public GuiWindow? TakeWindow(int id, ref Rect place, ReadOnlySpan<GuiOption> options)
    {
        Frame?.MoveWindowUp(id);
        if (Take<GuiWindow>(GuiKind.Window, default, Skin.Window, options) is not { } window) return null;
        window.Id = id;
        if (DragOf(window) is { } corner) (place.X, place.Y, Changed) = (corner.X / Scale, -corner.Y / Scale, true);
        if (!IsShown) return window;
        var wish = window.Box.Wish;
        var width = wish.Width ?? Math.Max(wish.MinWidth, Math.Min(place.Width * Scale, wish.MaxWidth ?? float.PositiveInfinity));
        window.Lie(place.X * Scale, place.Y * Scale, width, place.Height * Scale);
        return window;
    }

    public string Edit<T>(GuiKind kind, string text, GuiStyle style, ReadOnlySpan<GuiOption> options) where T : GuiTextBox, new()
    {
        if (Take<T>(kind, default, style, options) is not { } box) return text;
        box.SetText(text);
        if (_wantedFocus?.Name == box.FocusName) box.TakeKeyboard();
        if (box.HasKeyboard) _wantedFocus = null;
        HasKeyboard = box.IsOn = box.HasKeyboard;
        if (_input.Target != box || Event.Type != GuiEventType.KeyDown) return text;

        box.Apply(new Keystroke(Event.Key, Event.Text, Event.Shift, Event.Control));
        if (box.Text == text) return text;
        Changed = true;
        return box.Text;
    }

    public void NameNext(string name) => _nextName = name;

    public void FocusOn(string name)
    {
        if (name == FocusedName) return;
        if (Focus is not null) Keyboard.Taker = null;
        _wantedFocus = name.Length > 0 ? (name, Time.FrameCount) : null;
    }

    public void Begin(GuiKind kind, GuiFrame? frame)
    {
        frame?.Begin();
        _frames.Add((kind, frame));
    }

    /// <summary>Ends the innermost frame of that kind with all that is open in it; does nothing when there is none.</summary>
    public void End(GuiKind kind)
    {
        var index = _frames.Count - 1;
        while (index > 0 && _frames[index].Kind != kind) index--;
        while (index > 0 && _frames.Count > index) EndInnermost();
    }

    public GuiBox? Add(GuiBoxKind kind, ReadOnlySpan<GuiOption> options = default)
    {
        var style = _plain;
        return IsShown ? Frame!.Add(kind, WishOf(options, ref style)) : null;
    }

    /// <summary>Room along the innermost group.</summary>
    public void AddSpace(float length)
    {
        if (!IsShown) return;
        length *= Scale;
        var isRow = Frame!.Group.Kind == GuiBoxKind.Row;
        Frame.Add(GuiBoxKind.Space, isRow ? new GuiWish { Width = length } : new GuiWish { Height = length });
    }

    public void Close(GuiBoxKind kind)
    {
        if (IsShown) Frame!.Close(kind);
    }

    private GuiWish WishOf(ReadOnlySpan<GuiOption> options, ref GuiStyle style)
    {
        var wish = default(GuiWish);
        foreach (var option in options)
        {
            var length = option.Value * Scale;
            switch (option.Kind)
            {
                case GuiOptionKind.Style: style = option.Style ?? style; break;
                case GuiOptionKind.Width: wish.Width = length; break;
                case GuiOptionKind.MinWidth: wish.MinWidth = length; break;
                case GuiOptionKind.MaxWidth: wish.MaxWidth = length; break;
                case GuiOptionKind.ExpandWidth: wish.ExpandsWidth = option.Value > 0; break;
                case GuiOptionKind.Height: wish.Height = length; break;
                case GuiOptionKind.MinHeight: wish.MinHeight = length; break;
                case GuiOptionKind.MaxHeight: wish.MaxHeight = length; break;
            }
        }

        return wish;
    }

    // Letters typed in one frame go together, keys one by one: each applies to the text that the caller made of the last.
    private List<Keystroke> Typed()
    {
        _strokes.Clear();
        foreach (var stroke in Keyboard.Strokes)
        {
            var last = _strokes.Count - 1;
            if (stroke.Key != Key.None || last < 0 || _strokes[last].Key != Key.None) _strokes.Add(stroke);
            else _strokes[last] = stroke with { Text = _strokes[last].Text + stroke.Text };
        }

        return _strokes;
    }

    private void Type(GuiPage page, Keystroke stroke)
    {
        var focus = Focus;
        Pass(page, new GuiInput(focus, new GuiEvent(GuiEventType.KeyDown, stroke.Key, stroke.Text, stroke.Shift, stroke.Control)));
        if (stroke.Key == Key.Enter && focus is { HasKeyboard: true, HasManyLines: false } && focus.Page == page) Keyboard.Taker = null;
    }

    private void Pass(GuiPage page, GuiInput input)
    {
        (_page, _input, Changed, Tooltip, _nextName) = (page, input, false, "", "");
        (Scale, Color, BackgroundColor, ContentColor) = (1, Color.White, Color.White, Color.White);
        Begin(GuiKind.Frame, page.Frame);
        Log.Guard(page.Draw, page);
        while (_frames.Count > 0) EndInnermost();
        _page = null;
    }

    private void EndInnermost()
    {
        if (IsShown) _frames[^1].Frame!.HideRest();
        _frames.RemoveAt(_frames.Count - 1);
    }
}
