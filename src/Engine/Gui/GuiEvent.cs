namespace Engine.Gui;

/// <summary>Why a pass runs.</summary>
public enum GuiEventType
{
    /// <summary>No input: the pass whose result is shown. It ends every frame.</summary>
    Repaint,

    /// <summary>A button, toggle or toolbar was clicked. Its call answers with that.</summary>
    Click,

    /// <summary>A slider or a window was moved.</summary>
    Drag,

    /// <summary>A key went down or repeats, or text was typed. The field with the keyboard answers with the new text.</summary>
    KeyDown,
}

/// <summary>The input that a pass stands for.</summary>
/// <param name="Key">For <see cref="GuiEventType.KeyDown"/>; <see cref="Key.None"/> when text was typed.</param>
public readonly record struct GuiEvent(GuiEventType Type, Key Key = Key.None, string Text = "", bool Shift = false, bool Control = false);
