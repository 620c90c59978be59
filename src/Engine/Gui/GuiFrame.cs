namespace Engine.Gui;

/// <summary>What is drawn one after another belongs to the same kind at its place in this order, from pass to pass.</summary>
internal enum GuiKind : byte { Plain, Button, Toggle, Tab, Slider, Field, Area, ScrollView, Frame, Window }

/// <summary>
/// A part of the screen with controls of its own, which it keeps and hands out again in each pass: the third slider of a pass is
/// the third slider of the one before.
/// </summary>
internal class GuiFrame : GuiControl
{
    private static readonly int Kinds = Enum.GetValues<GuiKind>().Length;

    private readonly List<GuiControl>[] _controls = new List<GuiControl>[Kinds];
    private readonly int[] _next = new int[Kinds];
    private readonly GuiBox _column = new();
    private readonly List<GuiBox> _groups = [];
    private readonly List<GuiBox> _open = [];
    private int _order, _usedGroups;

    /// <summary>Holds the controls.</summary>
    public GameObject Inside { get; } = new("Inside");

    /// <summary>The innermost open row or column.</summary>
    public GuiBox Group => _open[^1];

    public override string Reading => "";

    protected GuiBox Column => _column;

    public void Begin()
    {
        Array.Clear(_next);
        (_order, _usedGroups) = (0, 0);
        _open.Clear();
        _open.Add(_column.As(GuiBoxKind.Column));
    }

    /// <summary>The next control of its kind, or null when there is none and none may be made.</summary>
    public T? Next<T>(GuiKind kind, GuiPage page, bool mayCreate) where T : GuiControl, new()
    {
        var controls = _controls[(int)kind] ??= [];
        var index = _next[(int)kind]++;
        if (!mayCreate) return index < controls.Count && controls[index].GameObject.Active ? (T)controls[index] : null;
        if (index == controls.Count)
        {
            var created = new T { Name = kind.ToString(), Page = page };
            controls.Add(created);
            Inside.AddChild(created.GameObject);
        }

        var control = controls[index];
        control.Active = true;
        if (Inside.Children[_order] != control.GameObject) control.GameObject.SiblingIndex = _order;
        _order++;
        return (T)control;
    }

    /// <summary>The window of that number, wherever it came in the last pass.</summary>
    public void MoveWindowUp(int id)
    {
        if (_controls[(int)GuiKind.Window] is not { } windows) return;
        var (next, index) = (_next[(int)GuiKind.Window], windows.FindIndex(window => ((GuiWindow)window).Id == id));
        if (index > next) (windows[next], windows[index]) = (windows[index], windows[next]);
    }

    public GuiBox Add(GuiBoxKind kind, in GuiWish wish)
    {
        if (_usedGroups == _groups.Count) _groups.Add(new GuiBox());
        var box = _groups[_usedGroups++].As(kind, wish);
        Group.Items.Add(box);
        if (kind is GuiBoxKind.Row or GuiBoxKind.Column) _open.Add(box);
        return box;
    }

    /// <summary>Closes the innermost group of that kind with all that is open in it; does nothing when there is none.</summary>
    public void Close(GuiBoxKind kind)
    {
        var index = _open.Count - 1;
        while (index > 0 && _open[index].Kind != kind) index--;
        if (index > 0) _open.RemoveRange(index, _open.Count - index);
    }

    /// <summary>Hides the controls that were not called.</summary>
    public void HideRest()
    {
        for (var kind = 0; kind < Kinds; kind++)
        {
            for (var i = _next[kind]; i < _controls[kind]?.Count && _controls[kind][i].Active; i++) _controls[kind][i].Active = false;
        }
    }

    public override void Put(float x, float y, float width, float height)
    {
        Lie(x, y, width, height);
        Arrange();
    }

    /// <summary>Lays out what stands inside.</summary>
    public virtual void Arrange()
    {
        var (size, padding) = (GameObject.Size, ScaledPadding);
        var height = size.Y - padding.Vertical;
        Column.Fit(size.X - padding.Horizontal, height);
        Column.Put(padding.Left + Column.Margin.Left, padding.Top + Column.Margin.Top, height - Column.Margin.Vertical);
        ArrangeFrames();
    }

    /// <summary>Those that have chosen their place themselves.</summary>
    protected void ArrangeFrames()
    {
        for (var kind = GuiKind.Frame; kind <= GuiKind.Window; kind++)
        {
            for (var i = 0; i < _next[(int)kind]; i++) ((GuiFrame)_controls[(int)kind][i]).Arrange();
        }
    }

    protected override void OnAttached() => GameObject.Add(new Mask()).AddChild(Inside);

    protected override void DrawContent(Mesh mesh, Rect rect, Color color) { }
}
