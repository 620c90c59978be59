/*
 * Lets the user edit a text that belongs to the caller. In each pass GuiSession puts the caller's
 * text in with SetText, and in a key pass it lets Apply change it and returns the result. The
 * TextEditor holds text, caret and selection, while Lines gives the layout that drawing, clicks
 * and caret moves share. Touch asks for the caret to be brought into view, which happens at the
 * next drawing. GuiTextArea builds on this with wrapped lines, a height that follows them, and
 * scrolling by bar and wheel.
 */
namespace Engine.Gui;

/// <summary>One line to type in, which scrolls sideways with the caret. The caller owns the text and gives it in each pass.</summary>
internal class GuiTextBox : GuiControl, IPointerDownHandler, IDragHandler, IKeyboardTaker
{
    protected const float LineHeight = 1.25f;

    private const float LeastWidth = 40;
    private const float NaturalWidth = 100;
    private const float CaretWidth = 1.5f;
    private const double BlinkSeconds = 0.53;
    private const double DoubleClickSeconds = 0.35;

    private const float FocusWidth = 1.5f;

    private static readonly Color SelectionColor = Color.Hex(0x12857C);
    private static readonly Color FocusColor = Color.Hex(0x35D0BE);

    private readonly TextEditor _editor;
    private readonly TypedText _lines = new();
    /// <summary>
    /// What the current layout was made from; null before the first one.
    /// </summary>
    private (string Text, FontWeight Weight, float Size, float Room)? _laidOut;
    /// <summary>
    /// Negative infinity keeps the very first press from counting as a double click.
    /// </summary>
    private double _touchedAt, _pressedAt = double.NegativeInfinity;
    /// <summary>
    /// _followsCaret is a request that ShowCaret clears once served, so that wheel and bar can then
    /// move away from the caret.
    /// </summary>
    private bool _showsCaret, _followsCaret;

    public GuiTextBox() : this(new TextEditor()) { }

    protected GuiTextBox(TextEditor editor) => _editor = editor;

    public override string Text => _editor.Text;

    public override bool CanBeUsed => true;

    public bool HasKeyboard => Keyboard.Taker == this;

    public bool IsUnderPointer => Pointer.HitTest(Pointer.Position)?.IsWithin(GameObject) ?? false;

    public override string Reading => $"[{Text}]";

    public virtual bool HasManyLines => false;

    /// <summary>How far the text has gone to the left and up.</summary>
    protected Vector2 Scrolled { get; set => Change(ref field, value); }

    protected float RowHeight => Style.FontSize * LineHeight * Scale;

    protected int LineCount => Lines().LineCount;

    /// <summary>The width for the lines, as the layout last gave it.</summary>
    protected float Room { get; set; }

    protected Rect TextArea
    {
        get
        {
            var area = GameObject.Rect.Shrink(Around);
            // A single line gets one row in the middle, however high the control is.
            return HasManyLines ? area : area with { Y = area.Centre.Y - RowHeight / 2, Height = RowHeight };
        }
    }

    protected virtual Insets Around => ScaledPadding;

    private double SecondsSinceTouch => Time.UnscaledElapsed - _touchedAt;

    public void SetText(string text)
    {
        // The same text comes back in pass after pass, and must not reach the editor as a
        // replacement each time.
        if (ReferenceEquals(text, _editor.Text) || text == _editor.Text) return;
        _editor.Replace(text);
        MarkDirty();
    }

    public override (float Least, float Natural, bool Grows) MeasureWidth() => (LeastWidth * Scale, NaturalWidth * Scale, true);

    public override float HeightIn(float width) => RowHeight + Around.Vertical;

    public void TakeKeyboard()
    {
        Keyboard.Taker = this;
        if (!HasManyLines) _editor.SelectAll();
        Touch();
    }

    public void OnKeyboardLost()
    {
        // A single line goes back to its start; a text area stays where the user scrolled it.
        Scrolled = HasManyLines ? Scrolled : default;
        MarkDirty();
    }

    /// <summary>Does what the key asks to the text and the caret.</summary>
    public void Apply(Keystroke stroke)
    {
        // The layout from before the key, which MoveToLine uses as well.
        var lines = Lines();
        var line = lines.LineOf(_editor.Caret);
        switch (stroke.Key)
        {
            // On the first line the guard fails, and the key goes to the editor as it is. Down
            // does the same on the last line.
            case Key.Up when HasManyLines && line > 0: MoveToLine(line - 1); break;
            case Key.Down when HasManyLines && line < lines.LineCount - 1: MoveToLine(line + 1); break;
            // The start of the line as laid out, so in a wrapped paragraph it is that of the
            // visible row.
            case Key.Home when !stroke.Control: _editor.MoveTo(lines.StartOf(line), stroke.Shift); break;
            case Key.End when !stroke.Control: _editor.MoveTo(lines.EndOf(line), stroke.Shift); break;
            // Becomes a typed line break. In a single line, GuiSession gives up the keyboard after
            // this key instead.
            case Key.Enter when HasManyLines: _editor.Apply(new Keystroke(Key.None, "\n", false, false)); break;
            default: _editor.Apply(stroke); break;
        }

        Touch();

        // Keeps the caret's distance from the left edge: GapAt measures it in the old line, and
        // IndexAt finds the place nearest to it in the new one.
        void MoveToLine(int next) => _editor.MoveTo(lines.IndexAt(next, lines.GapAt(line, _editor.Caret)), stroke.Shift);
    }

    /// <summary>Once a frame while it has the keyboard.</summary>
    public void Blink() => Change(ref _showsCaret, int.IsEvenInteger((int)(SecondsSinceTouch / BlinkSeconds)));

    // The first click selects everything, since what stands in a field is mostly there to be replaced.
    public void OnPointerDown(PointerEvent pointer)
    {
        // Must be read before the next line overwrites the time, just as isFirst must be read
        // before TakeKeyboard.
        var isDouble = Time.UnscaledElapsed - _pressedAt < DoubleClickSeconds;
        _pressedAt = Time.UnscaledElapsed;
        var isFirst = !HasKeyboard;
        if (isFirst) TakeKeyboard();
        if (isDouble) _editor.SelectAll();
        else if (!isFirst || HasManyLines) _editor.MoveTo(IndexAt(pointer.Position), Keyboard.IsHeld(Key.Shift));
        Touch();
    }

    /// <summary>
    /// Starts at the point of the press, not where the pointer has got to since. OnDrag then
    /// extends the selection from here.
    /// </summary>
    public void OnDragStart(PointerEvent pointer) => _editor.MoveTo(IndexAt(pointer.PressPosition), selecting: false);

    public void OnDrag(PointerEvent pointer)
    {
        _editor.MoveTo(IndexAt(pointer.Position), selecting: true);
        Touch();
    }

    protected override void OnDisabled()
    {
        // Only gives up the keyboard if it is its own, so that another box keeps it.
        if (HasKeyboard) Keyboard.Taker = null;
    }

    protected override void DrawGround(Mesh mesh, Rect rect, Color color)
    {
        base.DrawGround(mesh, rect, color);
        if (HasKeyboard) mesh.AddBox(rect, FocusColor, Style.Corner * Scale, outline: FocusWidth * Scale);
    }

    protected override void DrawContent(Mesh mesh, Rect rect, Color color)
    {
        rect = TextArea;
        var lines = Lines();
        // Comes before the first row is worked out, because it may change Scrolled.
        if (HasKeyboard && _followsCaret) ShowCaret(lines, rect.Size);
        // With rows of 17.5 and 40 scrolled away this is 2: rows 0 and 1 end at 35, and row 2
        // still shows in part.
        var first = Math.Max(0, (int)(Scrolled.Y / RowHeight));
        for (var line = first; line < lines.LineCount; line++)
        {
            var row = new Rect(rect.X - Scrolled.X, rect.Top + Scrolled.Y - (line + 1) * RowHeight, rect.Width, RowHeight);
            // Y grows upwards, so all further rows lie lower still.
            if (row.Top <= rect.Bottom) break;
            // Before the letters, so that they lie on top of it.
            if (HasKeyboard) DrawSelection(mesh, lines, line, row, rect);
            var baseline = row.Centre.Y - LetteringMeasures.Baseline * Style.FontSize * Scale;
            lines.Draw(mesh, line, new Vector2(row.X, baseline), rect, color);
        }

        if (HasKeyboard && _showsCaret) DrawCaret(mesh, lines, rect, color);
    }

    private static void AddInside(Mesh mesh, Rect area, Rect room, Color color)
    {
        area = Rect.Between(Vector2.Max(area.Min, room.Min), Vector2.Min(area.Max, room.Max));
        if (area.IsEmpty) return;
        mesh.Use(texture: null);
        mesh.AddQuad(area, color);
    }

    private void Touch()
    {
        (_touchedAt, _showsCaret, _followsCaret) = (Time.UnscaledElapsed, true, true);
        MarkDirty();
    }

    private TypedText Lines()
    {
        // Infinite room keeps a single line from wrapping. The same TypedText is laid out again
        // after a change, so a result must not be kept across an edit.
        var wanted = (Text, Style.Weight, Style.FontSize * Scale, HasManyLines ? Room : float.PositiveInfinity);
        if (_laidOut == wanted) return _lines;
        _laidOut = wanted;
        _lines.LayOut(wanted.Text, wanted.Weight, wanted.Item3, wanted.Item4);
        return _lines;
    }

    private int IndexAt(Vector2 canvasPoint)
    {
        var area = TextArea;
        var point = GameObject.ToLocal(canvasPoint) - new Vector2(area.Left, area.Top);
        var lines = Lines();
        var line = Math.Clamp((int)((Scrolled.Y - point.Y) / RowHeight), 0, lines.LineCount - 1);
        return lines.IndexAt(line, point.X + Scrolled.X);
    }

    private void ShowCaret(TypedText lines, Vector2 room)
    {
        _followsCaret = false;
        var line = lines.LineOf(_editor.Caret);
        var (x, y) = (lines.GapAt(line, _editor.Caret), line * RowHeight);
        var most = Vector2.Max(default, new Vector2(float.PositiveInfinity, lines.LineCount * RowHeight - room.Y));
        // Moves no further than needed: with room for 100, a caret of 1.5 at x = 130 and nothing
        // scrolled, X becomes 31.5.
        Scrolled = Vector2.Min(most, new Vector2(
            HasManyLines ? 0 : Math.Clamp(Scrolled.X, MathF.Max(0, x - room.X + CaretWidth * Scale), x),
            HasManyLines ? Math.Clamp(Scrolled.Y, MathF.Max(0, y + RowHeight - room.Y), y) : 0));
    }

    private void DrawSelection(Mesh mesh, TypedText lines, int line, Rect row, Rect room)
    {
        var (start, end) = (Math.Max(_editor.SelectionStart, lines.StartOf(line)), _editor.SelectionEnd);
        // Skips lines after the selection's end, and those before its start, where start belongs
        // to a later line.
        if (start >= end || lines.LineOf(start) != line) return;
        var (left, right) = (lines.GapAt(line, start), lines.GapAt(line, end));
        // The least width lets a selected empty line show.
        AddInside(mesh, row with { X = row.X + left, Width = MathF.Max(right - left, CaretWidth * Scale) }, room, SelectionColor);
    }

    private void DrawCaret(Mesh mesh, TypedText lines, Rect rect, Color color)
    {
        var line = lines.LineOf(_editor.Caret);
        var x = rect.X - Scrolled.X + lines.GapAt(line, _editor.Caret);
        var y = rect.Top + Scrolled.Y - (line + 1) * RowHeight;
        // The room is wider by one caret, so that a caret behind a full row is not cut off.
        AddInside(mesh, new Rect(x, y, CaretWidth * Scale, RowHeight), rect with { Width = rect.Width + CaretWidth * Scale }, color);
    }
}

/// <summary>A text of any length to type in, with lines that wrap and a bar to scroll them.</summary>
internal sealed class GuiTextArea : GuiTextBox, IWheelHandler, IScrolled
{
    private const int LeastLines = 3;
    private const int UsualMostLines = 12;
    private const int WheelLines = 3;

    private readonly GuiScrollBar _bar;

    public GuiTextArea() : base(new TextEditor(int.MaxValue, keepsLineEnds: true)) => _bar = new GuiScrollBar(this);

    public float ScrollOffset { get => Scrolled.Y; set => Scrolled = new Vector2(0, Math.Clamp(value, 0, MostScrollOffset)); }

    /// <summary>
    /// 20 rows of 17.5 in an area of 210 leave 140; a text that fits leaves 0.
    /// </summary>
    public float MostScrollOffset => MathF.Max(0, LineCount * RowHeight - TextArea.Height);

    public override bool HasManyLines => true;

    protected override Insets Around
    {
        get
        {
            var padding = base.Around;
            // Keeps the text clear of the bar in layout, drawing and clicks alike, since all of
            // them go through Around.
            return padding with { Right = padding.Right + GuiScrollBar.Width * Scale };
        }
    }

    public override float HeightIn(float width)
    {
        var most = Box.Wish.MaxHeight is null ? UsualMostLines : int.MaxValue;
        // Must come before LineCount, which wraps the text to this width.
        Room = width - Around.Horizontal;
        // One line still gets 3 rows. 30 lines get 12 and scroll, unless the caller set a greatest
        // height, which lifts that cap.
        return Math.Clamp(LineCount, LeastLines, most) * RowHeight + Around.Vertical;
    }

    public void OnWheel(float notches)
    {
        var before = ScrollOffset;
        ScrollOffset -= notches * WheelLines * RowHeight;
        // At either end nothing moved, so the wheel goes on to the next handler outside. The
        // search starts at the parent so as not to find this one again.
        if (ScrollOffset == before) GameObject.Parent?.GetInParents<IWheelHandler>()?.OnWheel(notches);
    }

    public override void Put(float x, float y, float width, float height)
    {
        base.Put(x, y, width, height);
        // Not idle: the setter clamps again, as a shorter text or a new height may have lowered
        // the limit. The bar follows afterwards, to show the corrected offset.
        ScrollOffset = ScrollOffset;
        _bar.Follow(Scale);
    }

    protected override void OnAttached() => GameObject.AddChild(_bar);
}
