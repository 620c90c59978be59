namespace Engine.Gui.Controls;

/// <summary>The controls of a container are counted for each kind on its own.</summary>
internal enum GuiControlKind : byte { Label, Button, Toggle, Tab, Slider, TextField, TextArea, ScrollView, Area, Window }

/// <summary>A page, area, window or scroll view with its controls, which it keeps from pass to pass.</summary>
internal class GuiContainer : GuiControl
{
    private readonly GuiCalls[] _calls = [.. Enum.GetValues<GuiControlKind>().Select(static _ => new GuiCalls())];
    private int _shownCount;

    public GuiLayoutBuilder LayoutBuilder { get; } = new();

    public override string Description => "";

    /// <summary>The parent of the controls.</summary>
    protected GameObject Contents { get; } = new("Contents");

    /// <summary>Starts a pass.</summary>
    public void Begin()
    {
        foreach (var calls in _calls) calls.Clear();
        _shownCount = 0;
        LayoutBuilder.Clear();
    }

    public GuiCalls CallsOf(GuiControlKind kind) => _calls[(int)kind];

    /// <summary>Shows the control for a call, in front of those called before it.</summary>
    /// <param name="held">Takes the place of the usual control.</param>
    public T Show<T>(GuiControlKind kind, int place, GuiPage page, T? held) where T : GuiControl, new()
    {
        var calls = CallsOf(kind);
        var control = (T?)calls.ControlAt(place);
        if (held is not null)
        {
            control?.Active = false;
            control = held;
        }
        else if (control is null)
        {
            control = new T { Name = kind.ToString(), Page = page, Calls = calls };
            calls.SetControl(place, control);
            Contents.AddChild(control);
        }

        control.Active = true;
        if (Contents.Children[_shownCount] != control.GameObject) control.GameObject.SiblingIndex = _shownCount;
        _shownCount++;
        return control;
    }

    /// <summary>Makes the window with this id the next one to be called.</summary>
    public void SelectWindow(int id)
    {
        var windows = CallsOf(GuiControlKind.Window);
        windows.MoveForward(windows.Count, window => ((GuiWindow)window).Id == id);
    }

    /// <summary>Ends a pass that is shown: controls that were not called in it disappear.</summary>
    public void HideUncalled()
    {
        foreach (var calls in _calls) calls.HideUncalled();
    }

    public override void SetLayoutRect(float x, float y, float width, float height)
    {
        base.SetLayoutRect(x, y, width, height);
        LayOutContents();
    }

    /// <summary>Gives all controls their sizes and positions.</summary>
    public virtual void LayOutContents()
    {
        var area = GameObject.Size - new Vector2(Padding.Horizontal, Padding.Vertical);
        LayoutBuilder.Root.CalculateSizes(area.X, area.Y);
        PositionContents(area.Y);
    }

    protected void PositionContents(float height)
    {
        var margin = LayoutBuilder.Root.Margin;
        LayoutBuilder.Root.SetPosition(Padding.Left + margin.Left, Padding.Top + margin.Top, height - margin.Vertical);

        // Areas and windows have chosen their own rectangles.
        LayOutAll(GuiControlKind.Area);
        LayOutAll(GuiControlKind.Window);
    }

    protected override void OnAttached() => GameObject.Add(new Mask()).AddChild(Contents);

    protected override void DrawContent(Mesh mesh, Rect rect, Color color) { }

    private void LayOutAll(GuiControlKind kind)
    {
        var calls = CallsOf(kind);
        for (var place = 0; place < calls.Count; place++) ((GuiContainer)calls.ControlAt(place)!).LayOutContents();
    }
}
