using System.Globalization;

namespace Engine.Text;

/// <summary>One line of text to type in, with caret, selection and clipboard. It draws no ground of its own.</summary>
public class TextField : Graphic, IPointerDownHandler, IDragHandler, IKeyboardTaker
{
    private const float CaretWidth = 4;
    private const double BlinkSeconds = 0.53;
    private const double DoubleClickSeconds = 0.35;

    private readonly TextEditor _editor = new();
    private readonly Label _label;
    private double _touchedAt;
    private double _pressedAt = double.NegativeInfinity;
    private bool _showsCaret;

    public TextField(TextStyle style)
    {
        _label = new Label(style.OneLine) { Name = "Text", ReadsTags = false };
        CatchesPointer = true;
    }

    /// <summary>Set from code it passes no filter.</summary>
    public string Text
    {
        get => _editor.Text;
        set
        {
            _editor.Reset(value);
            Refresh();
        }
    }

    /// <summary>Asked about every character that is typed or pasted.</summary>
    public CharacterFilter? Filter { get; set; }

    public Color SelectionColor { get; init; } = new(0.2f, 0.6f, 1, 0.45f);

    public bool HasCaret => Keyboard.Taker == this;

    /// <summary>Takes the keyboard, with the whole text selected.</summary>
    public void TakeCaret()
    {
        Keyboard.Taker = this;
        _editor.SelectAll();
        Refresh();
    }

    public void DropCaret()
    {
        if (HasCaret) Keyboard.Taker = null;
    }

    void IKeyboardTaker.OnKeyboardLost() => Refresh();

    // The first click selects everything, since what stands in a field is mostly there to be replaced.
    public void OnPointerDown(PointerEvent pointer)
    {
        if (!Group.Allows(GameObject)) return;
        if (!HasCaret || Time.UnscaledElapsed - _pressedAt < DoubleClickSeconds) TakeCaret();
        else _editor.MoveTo(IndexAt(pointer.Position), Keyboard.IsHeld(Key.Shift));
        _pressedAt = Time.UnscaledElapsed;
        Refresh();
    }

    public void OnDragStart(PointerEvent pointer) => _editor.MoveTo(IndexAt(pointer.PressPosition), selecting: false);

    public void OnDrag(PointerEvent pointer)
    {
        _editor.MoveTo(IndexAt(pointer.Position), selecting: true);
        Refresh();
    }

    protected override void OnAttached() => GameObject.AddChild(_label);

    protected override void OnDisabled() => DropCaret();

    protected internal override void Update()
    {
        if (!HasCaret) return;
        var isClickedBeside = Pointer.WentDown && _touchedAt != Time.UnscaledElapsed;
        if (isClickedBeside || !Group.Allows(GameObject)) DropCaret();
        for (var i = 0; HasCaret && i < Keyboard.Strokes.Count; i++) Take(Keyboard.Strokes[i]);
        var blinks = (int)((Time.UnscaledElapsed - _touchedAt) / BlinkSeconds);
        Change(ref _showsCaret, int.IsEvenInteger(blinks));
    }

    protected override void Build(Mesh mesh, Rect rect)
    {
        if (!HasCaret) return;
        var (left, right) = (GapAt(_editor.SelectionStart), GapAt(_editor.SelectionEnd));
        var height = _label.Style.Size * _label.Style.LineHeight;
        var area = new Rect(left, rect.Centre.Y - height / 2, right - left, height);
        if (right > left) mesh.AddQuad(area, SelectionColor);
        else if (_showsCaret) mesh.AddQuad(area with { X = left - CaretWidth / 2, Width = CaretWidth }, _label.Color);
    }

    private void Take(Keystroke stroke)
    {
        _editor.Apply(stroke, Filter);
        Refresh();
        if (stroke.Key == Key.Enter) DropCaret();
    }

    private float GapAt(int index) => _label.GapAt(index) + _label.GameObject.LocalPosition.X;

    private int IndexAt(Vector2 canvasPoint)
    {
        var x = GameObject.ToLocal(canvasPoint).X;
        return StringInfo.ParseCombiningCharacters(Text).Append(Text.Length).MinBy(index => Math.Abs(GapAt(index) - x));
    }

    private void Refresh()
    {
        _label.Text = Text;
        _touchedAt = Time.UnscaledElapsed;
        MarkDirty();
    }
}
