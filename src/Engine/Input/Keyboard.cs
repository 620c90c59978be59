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

/// <summary>A key that went down or repeated, with the modifiers held then; or typed text, with <see cref="Key.None"/>.</summary>
public readonly record struct Keystroke(Key Key, string Text, bool Shift, bool Control);

/// <summary>Something to type in.</summary>
internal interface IKeyboardTaker { void OnKeyboardLost(); }

/// <summary>The keys. The host, or a test, reports them; they show from the next frame on.</summary>
public static class Keyboard
{
    /// <summary>This frame's keystrokes in order, for text fields.</summary>
    public static IReadOnlyList<Keystroke> Strokes => State.Strokes;

    /// <summary>The field with the caret. Another one takes the keyboard from it.</summary>
    internal static IKeyboardTaker? Taker
    {
        get => State.Taker;
        set
        {
            var before = State.Taker;
            State.Taker = value;
            if (before != value) before?.OnKeyboardLost();
        }
    }

    /// <summary>The host then lets the system compose text.</summary>
    internal static bool WantsText => State.Taker is not null;

    private static KeyboardState State => World.Local<KeyboardState>();

    public static bool IsHeld(Key key) => State.Held.Contains(key);

    public static bool WentDown(Key key) => State.GoneDown.Contains(key);

    public static bool WentUp(Key key) => State.GoneUp.Contains(key);

    /// <summary>Pressing a key that is held is a repeat: a keystroke, but it does not go down again.</summary>
    public static void Press(Key key) => State.Reported.Enqueue((key, "", true));

    public static void Release(Key key) => State.Reported.Enqueue((key, "", false));

    public static void Type(string text) => State.Reported.Enqueue((Key.None, text, true));

    /// <summary>For when the window loses the keyboard and will not hear of the releases.</summary>
    public static void ReleaseAll()
    {
        State.Reported.Clear();
        State.Held.Clear();
    }
}
