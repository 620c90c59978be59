namespace Engine.Input;

/// <summary>
/// Escape is the back key. <see cref="Control"/> is the command key where the system has one. The mouse's further buttons count as keys;
/// its left one is the <see cref="Pointer"/>.
/// </summary>
public enum Key
{
    None, Escape, Enter, Tab, Space, Backspace, Delete, Left, Right, Up, Down, Home, End, Shift, Control,
    A, C, D, E, Q, S, V, W, X, RightMouseButton, MiddleMouseButton,
}

/// <summary>A key that went down or repeated, with its modifiers, or typed text with <see cref="Key.None"/>.</summary>
public readonly record struct Keystroke(Key Key, string Text, bool Shift, bool Control);

/// <summary>A field that can have the keyboard focus.</summary>
internal interface ITextInput { void OnFocusLost(); }

/// <summary>The keyboard's state. Keys reported by the host or a test take effect in the next frame.</summary>
public static class Keyboard
{
    /// <summary>This frame's keystrokes in order, for text fields.</summary>
    public static IReadOnlyList<Keystroke> Strokes => State.Strokes;

    /// <summary>The field that has the keyboard focus.</summary>
    internal static ITextInput? FocusedInput
    {
        get => State.FocusedInput;
        set
        {
            var previous = State.FocusedInput;
            State.FocusedInput = value;
            if (previous != value) previous?.OnFocusLost();
        }
    }

    /// <summary>Whether a field has the focus. The host then turns on the system's text input.</summary>
    internal static bool WantsText => State.FocusedInput is not null;

    private static KeyboardState State => World.Local<KeyboardState>();

    public static bool IsHeld(Key key) => State.Held.Contains(key);

    public static bool WentDown(Key key) => State.GoneDown.Contains(key);

    public static bool WentUp(Key key) => State.GoneUp.Contains(key);

    /// <summary>For a key that is already held, adds a repeated keystroke, but <see cref="WentDown"/> stays false.</summary>
    public static void Press(Key key) => State.Reported.Enqueue((key, "", true));

    public static void Release(Key key) => State.Reported.Enqueue((key, "", false));

    public static void Type(string text) => State.Reported.Enqueue((Key.None, text, true));

    /// <summary>For when the window loses the focus, as it then gets no events for released keys.</summary>
    public static void ReleaseAll()
    {
        State.Reported.Clear();
        State.Held.Clear();
    }
}
