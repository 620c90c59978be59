/*
 * Keeps two texts apart: the one the caller hands in through SetText, and the one in the editor,
 * which keys, clicks and drags change. While the field is held, the caller's text is only stored;
 * EndTyping, or a SetText once the field is free, shows it. After keys and pointer moves, OnInput
 * restarts the blinking and asks for a scroll, which the next drawing with the focus carries out.
 * Pointer hits, scrolling and drawing share the same laid-out lines and one offset, in local
 * coordinates whose y counts upwards.
 */
namespace Engine.Gui.Controls;

/// <summary>
/// A field for one line of text, which scrolls sideways with the caret. It shows the text that its caller passes in each call; while it is
/// held, it shows its own, so that nobody else changes what the user is typing.
/// </summary>
internal class GuiTextField : GuiControl, IPointerDownHandler, IDragHandler, ITextInput
{
    private const float LineHeight = 1.25f;
    private const float MinWidth = 40;
    private const float PreferredWidth = 100;
    private const float CaretWidth = 1.5f;
    private const float FocusRimWidth = 1.5f;
    private const double BlinkSeconds = 0.53;
    private const double DoubleClickSeconds = 0.35;

    private static readonly Color SelectionColor = Color.Hex(0x12857C);
    private static readonly Color FocusRimColor = Color.Hex(0x35D0BE);

    private readonly TypedText _lines = new();
    /// <summary>
    /// The inputs of the last layout; null at first, so that the first read of Lines lays the text
    /// out.
    /// </summary>
    private (string Text, FontWeight Weight, float Size, float Width)? _linesFor;
    private string _callersText = "";
    private double _lastInputTime;
    /// <summary>
    /// Infinitely long ago, so that the first press cannot count as the second of a double click.
    /// </summary>
    private double _lastPressTime = double.NegativeInfinity;
    private bool _isCaretVisible;
    private bool _mustScrollToCaret;

    public GuiTextField() : this(new TextEditor(int.MaxValue)) { }

    protected GuiTextField(TextEditor editor) => Editor = editor;

    public override string Text => Editor.Text;

    public override string Description => $"[{Text}]";

    public override bool IsInteractive => true;

    public bool HasFocus => Keyboard.FocusedInput == this;

    /// <summary>
    /// A draft keeps the field held after the keyboard has gone elsewhere, so SetText still does
    /// not replace what was typed.
    /// </summary>
    public override bool IsHeld => HasFocus || Draft?.Field == this;

    /// <summary>What keeps the typed text while the field does not have the keyboard.</summary>
    public GuiDraft? Draft { get; set; }

    public virtual bool IsMultiline => false;

    protected TextEditor Editor { get; }

    /// <summary>How far the text is scrolled to the left and upwards.</summary>
    protected Vector2 Offset { get; set => Change(ref field, value); }

    protected float RowHeight => Style.FontSize * LineHeight * Scale;

    /// <summary>The width in which lines wrap.</summary>
    protected float WrapWidth { get; set; } = float.PositiveInfinity;

    protected Rect TextRect
    {
        get
        {
            var rect = GameObject.Rect.Shrink(Padding);
            // A single line takes one row in the middle of the padded area: in a height of 40 with
            // rows of 20, 10 stay free above and below.
            return IsMultiline ? rect : rect with { Y = rect.Centre.Y - RowHeight / 2, Height = RowHeight };
        }
    }

    /// <summary>The lines of the present text. They are calculated again only after a change.</summary>
    protected TypedText Lines
    {
        get
        {
            // A value that affects the layout must be in this key, or the old lines would remain
            // after it changes. The same TypedText is filled again, so a reference taken earlier
            // shows the new layout too.
            var wanted = (Text, Style.Weight, Style.FontSize * Scale, WrapWidth);
            if (_linesFor == wanted) return _lines;
            _linesFor = wanted;
            _lines.LayOut(Text, Style.Weight, Style.FontSize * Scale, WrapWidth);
            return _lines;
        }
    }

    public void SetText(string text)
    {
        // Stored even while the field is held, so that EndTyping can show the caller's latest
        // text.
        _callersText = text;
        if (!IsHeld) ShowCallersText();
    }

    public void EndTyping()
    {
        // A draft that another field has taken over is left alone, because it keeps that field's
        // text.
        if (Draft?.Field == this) Draft.Field = null;
        ShowCallersText();
    }

    public override (float Min, float Preferred, bool Expands) MeasureWidth() => (MinWidth * Scale, PreferredWidth * Scale, true);

    public override float MeasureHeight(float width) => RowHeight + Padding.Vertical;

    public void TakeFocus()
    {
        Keyboard.FocusedInput = this;
        if (!IsMultiline) Editor.SelectAll();
        OnInput();
    }

    public void OnFocusLost()
    {
        // Without the focus nothing scrolls to the caret, so a single line returns to its
        // beginning here.
        if (!IsMultiline) Offset = Vector2.Zero;
        MarkDirty();
    }

    public void ApplyKey(Keystroke stroke)
    {
        var lines = Lines;
        var line = lines.LineOf(Editor.Caret);
        // Up in the first line, Down in the last, Home and End with Control, and Enter in a
        // single-line field fail their conditions and reach the editor as ordinary keys.
        switch (stroke.Key)
        {
            case Key.Up when line > 0: MoveCaretToLine(line - 1); break;
            case Key.Down when line < lines.LineCount - 1: MoveCaretToLine(line + 1); break;
            case Key.Home when !stroke.Control: Editor.MoveTo(lines.StartOf(line), stroke.Shift); break;
            case Key.End when !stroke.Control: Editor.MoveTo(lines.EndOf(line), stroke.Shift); break;
            case Key.Enter when IsMultiline: Editor.Apply(new Keystroke(Key.None, "\n", Shift: false, Control: false)); break;
            default: Editor.Apply(stroke); break;
        }

        OnInput();

        // Keeps the caret's distance from the line's start, not its number of characters, so that
        // it stays in place horizontally when letters differ in width.
        void MoveCaretToLine(int next) => Editor.MoveTo(lines.IndexAt(next, lines.DistanceTo(line, Editor.Caret)), stroke.Shift);
    }

    /// <summary>Called once a frame while the field has the focus.</summary>
    public void BlinkCaret()
    {
        // Counts the blink periods since the last input; even counts show the caret. After 0.6 s
        // the count is 1 and it is hidden, after 1.1 s it is 2 and visible again.
        var blinks = (int)((Time.UnscaledElapsed - _lastInputTime) / BlinkSeconds);
        Change(ref _isCaretVisible, int.IsEvenInteger(blinks));
    }

    // The click that gives a single-line field the focus selects its whole text, because the text is usually replaced.
    public void OnPointerDown(PointerEvent pointer)
    {
        // Read before TakeFocus, which makes HasFocus true; otherwise the first click would go on
        // to MoveTo and lose the selection of the whole text.
        var hadFocus = HasFocus;
        var isDoubleClick = Time.UnscaledElapsed - _lastPressTime < DoubleClickSeconds;
        _lastPressTime = Time.UnscaledElapsed;
        if (!hadFocus) TakeFocus();
        if (isDoubleClick) Editor.SelectAll();
        else if (hadFocus || IsMultiline) Editor.MoveTo(IndexAt(pointer.Position), Keyboard.IsHeld(Key.Shift));
        OnInput();
    }

    /// <summary>
    /// Starts from where the button went down, as the pointer may have moved since; OnDrag then
    /// extends the selection from there.
    /// </summary>
    public void OnDragStart(PointerEvent pointer) => Editor.MoveTo(IndexAt(pointer.PressPosition), selecting: false);

    public void OnDrag(PointerEvent pointer)
    {
        Editor.MoveTo(IndexAt(pointer.Position), selecting: true);
        OnInput();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // A disabled field must not go on receiving keys.
        if (HasFocus) Keyboard.FocusedInput = null;
    }

    protected override void DrawBackground(Mesh mesh, Rect rect, Color color)
    {
        base.DrawBackground(mesh, rect, color);
        if (HasFocus) mesh.AddBox(rect, FocusRimColor, Style.Corner * Scale, outline: FocusRimWidth * Scale);
    }

    protected override void DrawContent(Mesh mesh, Rect rect, Color color)
    {
        var area = TextRect;
        if (HasFocus && _mustScrollToCaret) ScrollToCaret(area.Size);
        for (var line = (int)(Offset.Y / RowHeight); line < Lines.LineCount; line++)
        {
            var row = RowOf(line, area);
            if (row.Top <= area.Bottom) break;
            if (HasFocus) DrawSelection(mesh, line, row, area);
            var baseline = row.Centre.Y - LetteringMeasures.Baseline * Style.FontSize * Scale;
            Lines.Draw(mesh, line, new Vector2(row.X, baseline), area, color);
        }

        if (HasFocus && _isCaretVisible) DrawCaret(mesh, area, color);
    }

    private static void AddClippedQuad(Mesh mesh, Rect quad, Rect clip, Color color)
    {
        quad = quad.Intersect(clip);
        if (quad.IsEmpty) return;
        mesh.Use(texture: null);
        mesh.AddQuad(quad, color);
    }

    private void ShowCallersText()
    {
        if (_callersText == Text) return;
        Editor.Replace(_callersText);
        MarkDirty();
    }

    private void OnInput()
    {
        _lastInputTime = Time.UnscaledElapsed;
        _isCaretVisible = true;
        _mustScrollToCaret = true;
        MarkDirty();
    }

    private int IndexAt(Vector2 canvasPoint)
    {
        var area = TextRect;
        var point = GameObject.ToLocal(canvasPoint);
        var line = (int)((Offset.Y + area.Top - point.Y) / RowHeight);
        return Lines.IndexAt(Math.Clamp(line, 0, Lines.LineCount - 1), point.X - area.Left + Offset.X);
    }

    private Rect RowOf(int line, Rect area) =>
        new(area.X - Offset.X, area.Top + Offset.Y - (line + 1) * RowHeight, area.Width, RowHeight);

    private void ScrollToCaret(Vector2 size)
    {
        _mustScrollToCaret = false;
        var line = Lines.LineOf(Editor.Caret);
        if (IsMultiline)
        {
            var top = line * RowHeight;
            Offset = new Vector2(0, Math.Clamp(Offset.Y, MathF.Max(0, top + RowHeight - size.Y), top));
        }
        else
        {
            var left = Lines.DistanceTo(line, Editor.Caret);
            // The same sideways, with room for the caret itself: at distance 130 in a width of
            // 100, a caret 1.5 wide moves an offset of 0 to 31.5.
            Offset = new Vector2(Math.Clamp(Offset.X, MathF.Max(0, left + CaretWidth * Scale - size.X), left), 0);
        }
    }

    private void DrawSelection(Mesh mesh, int line, Rect row, Rect area)
    {
        var start = Math.Max(Editor.SelectionStart, Lines.StartOf(line));
        // Leaves out lines after the selection, and lines before it, for which the selection's
        // start belongs to a later line.
        if (start >= Editor.SelectionEnd || Lines.LineOf(start) != line) return;

        // A selected line end is as wide as the caret.
        var left = Lines.DistanceTo(line, start);
        var width = MathF.Max(Lines.DistanceTo(line, Editor.SelectionEnd) - left, CaretWidth * Scale);
        AddClippedQuad(mesh, row with { X = row.X + left, Width = width }, area, SelectionColor);
    }

    private void DrawCaret(Mesh mesh, Rect area, Color color)
    {
        var line = Lines.LineOf(Editor.Caret);
        var row = RowOf(line, area);
        var caret = row with { X = row.X + Lines.DistanceTo(line, Editor.Caret), Width = CaretWidth * Scale };
        // The clip is wider by one caret, because after a line that fills the width the caret
        // stands just outside the area.
        AddClippedQuad(mesh, caret, area with { Width = area.Width + CaretWidth * Scale }, color);
    }
}
