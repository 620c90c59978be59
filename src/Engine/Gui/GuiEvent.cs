namespace Engine.Gui;

/// <summary>Why a pass runs.</summary>
public enum GuiEventType
{
    /// <summary>No input. This is the last pass of each frame, and the one that is shown.</summary>
    Repaint,

    /// <summary>A button, toggle or tab was clicked.</summary>
    Click,

    /// <summary>A slider or window was dragged.</summary>
    Drag,

    /// <summary>A key was pressed or repeated, or text was typed.</summary>
    KeyDown,
}

/// <summary>The event for which a pass runs.</summary>
/// <param name="Key">For <see cref="GuiEventType.KeyDown"/>; <see cref="Key.None"/> when text was typed.</param>
public readonly record struct GuiEvent(GuiEventType Type, Key Key = Key.None, string Text = "", bool Shift = false, bool Control = false);
