namespace Engine.Gui;

// The part for text fields and the focus.
internal sealed partial class GuiContext
{
    private string _nextName = "";
    private string? _requestedFocus;
    private int _requestFrame;

    /// <summary>Whether the field that was called last has the focus.</summary>
    public bool HasKeyboard { get; private set; }

    public string FocusedName => FocusedField?.FocusName ?? "";

    private static GuiTextField? FocusedField => Keyboard.FocusedInput as GuiTextField;

    /// <returns>The given text, or what the user has made of it.</returns>
    public string EditText<T>(GuiControlKind kind, string text, ReadOnlySpan<GuiOption> options) where T : GuiTextField, new()
    {
        if (GetControl<T>(kind, default, Skin.Field, options) is not { } field) return text;

        field.SetText(text);
        if (_requestedFocus == field.FocusName)
        {
            field.TakeFocus();
            _requestedFocus = null;
        }

        HasKeyboard = field.HasFocus;
        field.IsOn = field.HasFocus;
        if (_input.Target != field || Event.Type != GuiEventType.KeyDown) return text;

        field.ApplyKey(new Keystroke(Event.Key, Event.Text, Event.Shift, Event.Control));
        if (field.Text == text) return text;
        Changed = true;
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
