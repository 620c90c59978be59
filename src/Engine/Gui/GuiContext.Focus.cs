namespace Engine.Gui;

// The part for text fields and the focus.
internal sealed partial class GuiContext
{
    private string _nextName = "";
    private string? _requestedFocus;
    private int _requestFrame;

    public string FocusedName => FocusedField?.FocusName ?? "";

    private static GuiTextField? FocusedField => Keyboard.FocusedInput as GuiTextField;

    /// <summary>The field that was called last; null if it was not shown yet.</summary>
    public GuiTextField? LastField { get; private set; }

    /// <param name="draft">Null if each key changes the caller's text.</param>
    /// <returns>The given text or, after a key that has changed it, what the field shows.</returns>
    public string EditText<T>(GuiControlKind kind, string text, ReadOnlySpan<GuiOption> options, GuiDraft? draft = null)
        where T : GuiTextField, new()
    {
        LastField = GetControl<T>(kind, default, Skin.Field, options);
        var name = _nextName;
        _nextName = "";
        if (LastField is not { } field) return text;

        field.FocusName = name;
        field.SetText(text);
        if (_requestedFocus == name)
        {
            field.TakeFocus();
            _requestedFocus = null;
        }

        field.IsOn = field.HasFocus;
        if (_input.Target != field || Event.Type != GuiEventType.KeyDown) return text;

        var before = field.Text;
        field.ApplyKey(new Keystroke(Event.Key, Event.Text, Event.Shift, Event.Control));
        if (field.Text == before) return text;
        Changed = true;
        draft?.Start(field, text);
        return field.Text;
    }

    public void SetNextName(string name) => _nextName = name;

    /// <summary>The field may be called later in this pass, or in the next frame.</summary>
    public void RequestFocus(string name)
    {
        if (name == FocusedName) return;
        if (FocusedField is not null) Keyboard.FocusedInput = null;
        _requestedFocus = name.Length > 0 ? name : null;
        _requestFrame = Time.FrameCount;
    }

    private void UpdateFocus()
    {
        if (Time.FrameCount > _requestFrame + 1) _requestedFocus = null;
        if (FocusedField is not { } field) return;

        var isClickedOutside = Pointer.WentDown && Pointer.HitTest(Pointer.Position)?.IsWithin(field.GameObject) != true;
        if (isClickedOutside) Keyboard.FocusedInput = null;
        else field.BlinkCaret();
    }
}
