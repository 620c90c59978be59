/*
 * Names the inspector's icons; GetIcon builds the sprite path from the member's name, so Icon.Red
 * is looked up as inspector/Red, and a member renamed without its picture gets null.
 */
namespace Tarnwick.Inspect;

/// <summary>The inspector's icons. Their pictures are assets/art/inspector/NAME.svg.</summary>
public enum Icon
{
    /// <summary>
    /// Values count up from Alpha = 0, so a member inserted in between shifts the numbers of those
    /// after it.
    /// </summary>
    Alpha, Active, Add, Animation, Audio, Back, Book, Close, Condition, Config, Copy, Cut, Create, Clear, CPU, GPU, Discord, Delete, Done,
    Docs, Download, Down, DownLast, Debug, DeSelectAll, Dice, Edit, Enter, Exit, Email, Empty, False, FoldedOut, Folder, NewMaterial,
    NewTexture, Next, On, Off, Lock, Unlock, List, Link, UnLinked, Round, Record, Replace, Refresh, Search, Script, Square, Save,
    SaveAsNew, StateMachine, State, Show, SelectAll, Share, Size, ScreenGrab, Subtract, Swap, Question, Painter, PreviewShader,
    OriginalShader, Undo, Redo, UndoDisabled, RedoDisabled, Play, True, Load, Pause, Ping, Mesh, Move, Red, Green, Blue, InActive, Insert,
    Hint, Home, Hide, Paste, Up, UpLast, User, Warning, Wait,
}
