namespace Engine.Gui.Controls;

/// <summary>The controls of a container are counted for each kind on its own.</summary>
internal enum GuiControlKind : byte { Label, Button, Toggle, Tab, Slider, TextField, TextArea, ScrollView, Area, Window }

/// <summary>
/// A page, area, window or scroll view with its controls. It keeps them from pass to pass: the third slider that is called always
/// gets the same object, which is how focus, hover and clicks find their call.
/// </summary>
internal class GuiContainer : GuiControl
{
    private static readonly int KindCount = Enum.GetValues<GuiControlKind>().Length;

    private readonly List<GuiControl>[] _controls = new List<GuiControl>[KindCount];
    private readonly int[] _callCounts = new int[KindCount];
    private int _shownCount;

    public GuiLayoutBuilder LayoutBuilder { get; } = new();

    public override string Description => "";

    /// <summary>The parent of the controls.</summary>
    protected GameObject Contents { get; } = new("Contents");

    /// <summary>Starts a pass.</summary>
    public void Begin()
    {
        Array.Clear(_callCounts);
        _shownCount = 0;
        LayoutBuilder.Clear();
    }

    /// <summary>The control that the last pass gave to this call, or null if there was none.</summary>
    public T? FindNext<T>(GuiControlKind kind) where T : GuiControl
    {
        var index = _callCounts[(int)kind]++;
        return _controls[(int)kind]?.ElementAtOrDefault(index) is T { Active: true } control ? control : null;
    }

    /// <summary>The control for this call, created if necessary, in front of those called before it.</summary>
    public T ShowNext<T>(GuiControlKind kind, GuiPage page) where T : GuiControl, new()
    {
        var controls = _controls[(int)kind] ??= [];
        var index = _callCounts[(int)kind]++;
        if (index == controls.Count)
        {
            controls.Add(new T { Name = kind.ToString(), Page = page });
            Contents.AddChild(controls[index]);
        }

        var control = (T)controls[index];
        control.Active = true;
        if (Contents.Children[_shownCount] != control.GameObject) control.GameObject.SiblingIndex = _shownCount;
        _shownCount++;
        return control;
    }

    /// <summary>Makes the window with this id the next one to be called.</summary>
    public void SelectWindow(int id)
    {
        if (_controls[(int)GuiControlKind.Window] is not { } windows) return;
        var next = _callCounts[(int)GuiControlKind.Window];
        var index = windows.FindIndex(window => ((GuiWindow)window).Id == id);
        if (index > next) (windows[next], windows[index]) = (windows[index], windows[next]);
    }

    /// <summary>Ends a pass that is shown: controls that were not called in it disappear.</summary>
    public void HideUncalled()
    {
        for (var kind = 0; kind < KindCount; kind++)
        {
            if (_controls[kind] is not { } controls) continue;
            for (var i = _callCounts[kind]; i < controls.Count && controls[i].Active; i++) controls[i].Active = false;
        }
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
        for (var i = 0; i < _callCounts[(int)kind]; i++) ((GuiContainer)_controls[(int)kind][i]).LayOutContents();
    }
}
