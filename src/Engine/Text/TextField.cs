/*
 * Lets the user edit one line of text. Pointer events and the frame's keystrokes go to a
 * TextEditor, which holds the text and the selection, and Refresh copies its text to a child
 * label, restarts the blinking and marks the mesh dirty. Build adds the selection or the caret at
 * positions that come from the label's layout. The focus is kept in Keyboard.FocusedInput, not
 * here, and without it Update and Build return at once.
 */
using System.Globalization;

namespace Engine.Text;

/// <summary>A text field of one line, with caret, selection and clipboard. It draws no background.</summary>
public class TextField : Graphic, IPointerDownHandler, IDragHandler, ITextInput
{
    private const float CaretWidth = 4;
    private const double BlinkSeconds = 0.53;
    private const double DoubleClickSeconds = 0.35;

    private readonly TextEditor _editor = new();
    private readonly Label _label;
    /// <summary>
    /// Refresh sets it, so focus changes and presses count as well as edits. It starts the blinking
    /// and tells Update that a press was on this field.
    /// </summary>
    private double _lastEditAt;
    /// <summary>
    /// Minus infinity makes the time since the last press infinite, so a first press cannot pass
    /// for a double click.
    /// </summary>
    private double _pressedAt = double.NegativeInfinity;
    private bool _showsCaret;

    public TextField(TextStyle style)
    {
        _label = new Label(style.OneLine) { Name = "Text", ReadsTags = false };
        CatchesPointer = true;
    }

    /// <summary>Setting it does not call <see cref="Filter"/>.</summary>
    public string Text
    {
        get => _editor.Text;
        set
        {
            _editor.Reset(value);
            Refresh();
        }
    }

    /// <summary>Called for every character that is typed or pasted.</summary>
    public CharacterFilter? Filter { get; set; }

    public Color SelectionColor { get; init; } = new(0.2f, 0.6f, 1, 0.45f);

    public bool HasFocus => Keyboard.FocusedInput == this;

    /// <summary>Whether the typeface has the character. Others are shown as a striped box.</summary>
    public bool HasGlyph(char character) => _label.HasGlyph(character);

    /// <summary>Takes the keyboard focus and selects the whole text.</summary>
    public void TakeFocus()
    {
        Keyboard.FocusedInput = this;
        _editor.SelectAll();
        Refresh();
    }

    public void DropFocus()
    {
        if (HasFocus) Keyboard.FocusedInput = null;
    }

    void ITextInput.OnFocusLost() => Refresh();

    // The first click selects everything, because the text in a field is mostly replaced as a whole.
    public void OnPointerDown(PointerEvent pointer)
    {
        if (!Group.Allows(GameObject)) return;
        if (!HasFocus || Time.UnscaledElapsed - _pressedAt < DoubleClickSeconds) TakeFocus();
        else _editor.MoveTo(IndexAt(pointer.Position), Keyboard.IsHeld(Key.Shift));
        _pressedAt = Time.UnscaledElapsed;
        Refresh();
    }

    /// <summary>
    /// Starts from where the pointer was pressed, not from where it is now, and drops the selection
    /// that the press may have made.
    /// </summary>
    public void OnDragStart(PointerEvent pointer) => _editor.MoveTo(IndexAt(pointer.PressPosition), selecting: false);

    public void OnDrag(PointerEvent pointer)
    {
        _editor.MoveTo(IndexAt(pointer.Position), selecting: true);
        Refresh();
    }

    protected override void OnAttached() => GameObject.AddChild(_label);

    protected override void OnDisabled() => DropFocus();

    protected internal override void Update()
    {
        if (!HasFocus) return;
        // A press on this field has called Refresh in the same frame, so the two times are equal.
        // This needs pointer events to come before Update.
        var isClickedOutside = Pointer.WentDown && _lastEditAt != Time.UnscaledElapsed;
        if (isClickedOutside || !Group.Allows(GameObject)) DropFocus();
        // The focus is checked before each stroke, because Enter drops it and later strokes of
        // that frame must not change the text.
        for (var i = 0; HasFocus && i < Keyboard.Strokes.Count; i++) Handle(Keyboard.Strokes[i]);
        // Even counts show the caret: 0.6 s after an edit gives 1, hidden, and 1.1 s gives 2,
        // shown.
        var blinks = (int)((Time.UnscaledElapsed - _lastEditAt) / BlinkSeconds);
        Change(ref _showsCaret, int.IsEvenInteger(blinks));
    }

    protected override void Build(Mesh mesh, Rect rect)
    {
        if (!HasFocus) return;
        var left = CaretPosition(_editor.SelectionStart);
        var right = CaretPosition(_editor.SelectionEnd);
        var height = _label.Style.Size * _label.Style.LineHeight;
        var area = new Rect(left, rect.Centre.Y - height / 2, right - left, height);
        if (right > left) mesh.AddQuad(area, SelectionColor);
        else if (_showsCaret) mesh.AddQuad(area with { X = left - CaretWidth / 2, Width = CaretWidth }, _label.Color);
    }

    private void Handle(Keystroke stroke)
    {
        _editor.Apply(stroke, Filter);
        Refresh();
        if (stroke.Key == Key.Enter) DropFocus();
    }

    private float CaretPosition(int index) => _label.CaretPosition(index) + _label.GameObject.LocalPosition.X;

    private int IndexAt(Vector2 canvasPoint)
    {
        var x = GameObject.ToLocal(canvasPoint).X;
        // Only starts of text elements and the end are candidates, so the caret cannot land inside
        // a surrogate pair or before a combining mark. An empty text gives 0.
        return StringInfo.ParseCombiningCharacters(Text).Append(Text.Length).MinBy(index => Math.Abs(CaretPosition(index) - x));
    }

    private void Refresh()
    {
        _label.Text = Text;
        _lastEditAt = Time.UnscaledElapsed;
        MarkDirty();
    }
}
