using System.Globalization;
using System.Text;

namespace Engine.Text;

/// <summary>Returns the character to insert at that index of the text, or '\0' to reject it.</summary>
public delegate char CharacterFilter(string text, int index, char added);

/// <summary>A text with its caret and selection, and what keys do to them.</summary>
internal sealed class TextEditor(int maxCharacters = 1000, bool keepsLineEnds = false)
{
    // No letter with its accents is longer. The limit avoids parsing a long text from its start.
    private const int LongestCluster = 64;

    private const char NoCharacter = '\uFFFE';

    private int _anchor;

    public string Text { get; private set; } = "";
    public int Caret { get; private set; }
    public int SelectionStart => Math.Min(Caret, _anchor);
    public int SelectionEnd => Math.Max(Caret, _anchor);

    private bool HasSelection => Caret != _anchor;

    public void Reset(string text)
    {
        Text = text;
        MoveTo(text.Length, selecting: false);
    }

    /// <summary>Sets another text and keeps the caret where it is, if the new text is long enough.</summary>
    public void Replace(string text)
    {
        if (Text == text) return;
        Text = text;
        Caret = Math.Min(Caret, text.Length);
        _anchor = Math.Min(_anchor, text.Length);
    }

    public void SelectAll()
    {
        _anchor = 0;
        Caret = Text.Length;
    }

    public void MoveTo(int index, bool selecting)
    {
        Caret = index;
        if (!selecting) _anchor = index;
    }

    public void Apply(Keystroke stroke, CharacterFilter? filter = null)
    {
        var collapses = HasSelection && !stroke.Shift;
        switch (stroke.Key)
        {
            case Key.None: Insert(stroke.Text, filter); break;
            case Key.Left: MoveTo(collapses ? SelectionStart : Previous(stroke.Control), stroke.Shift); break;
            case Key.Right: MoveTo(collapses ? SelectionEnd : Next(stroke.Control), stroke.Shift); break;
            case Key.Home or Key.Up: MoveTo(0, stroke.Shift); break;
            case Key.End or Key.Down: MoveTo(Text.Length, stroke.Shift); break;
            case Key.Backspace: RemoveUpTo(Previous(stroke.Control)); break;
            case Key.Delete: RemoveUpTo(Next(stroke.Control)); break;
            case Key.A when stroke.Control: SelectAll(); break;
            case Key.V when stroke.Control: Insert(Device.Clipboard, filter); break;
            case Key.C or Key.X when stroke.Control && HasSelection:
                Device.Clipboard = Text[SelectionStart..SelectionEnd];
                if (stroke.Key == Key.X) RemoveUpTo(Caret);
                break;
        }
    }

    // The filter gets letters together with their accents, and the text without the selection. The selection is replaced only when it
    // accepts the character.
    private void Insert(string characters, CharacterFilter? filter)
    {
        var taken = string.Concat(characters.Where(IsTaken));
        if (filter is null)
        {
            Insert(taken);
            return;
        }

        foreach (var typed in taken.Normalize(NormalizationForm.FormC))
        {
            var rest = Text.Remove(SelectionStart, SelectionEnd - SelectionStart);
            if (filter(rest, SelectionStart, typed) is not '\0' and var character) Insert(character.ToString());
        }
    }

    private void Insert(string characters)
    {
        var rest = Text.Remove(SelectionStart, SelectionEnd - SelectionStart);
        var length = Math.Min(characters.Length, maxCharacters - rest.Length);
        if (length <= 0) return;
        Text = rest.Insert(SelectionStart, characters[..length]);
        MoveTo(SelectionStart + length, selecting: false);
    }

    // Texts copied from a PDF can have NoCharacter in place of a hyphen, and Normalize refuses it.
    private bool IsTaken(char character) =>
        character != NoCharacter && (!char.IsControl(character) || (keepsLineEnds && character is '\r' or '\n' or '\t'));

    /// <summary>Removes the selection or, when there is none, the text between the caret and the index.</summary>
    private void RemoveUpTo(int index)
    {
        if (!HasSelection) _anchor = index;
        Text = Text.Remove(SelectionStart, SelectionEnd - SelectionStart);
        MoveTo(SelectionStart, selecting: false);
    }

    private int Previous(bool byWord)
    {
        var index = Caret - 1;
        while (byWord && index > 0 && !StartsWord(index)) index--;
        if (byWord || index <= 0) return Math.Max(0, index);
        var from = Math.Max(0, Caret - LongestCluster);
        return from + StringInfo.ParseCombiningCharacters(Text[from..Caret])[^1];
    }

    private int Next(bool byWord)
    {
        var index = Caret + 1;
        while (byWord && index < Text.Length && !StartsWord(index)) index++;
        return byWord ? Math.Min(index, Text.Length) : Caret + StringInfo.GetNextTextElementLength(Text.AsSpan(Caret));
    }

    private bool StartsWord(int index) => char.IsWhiteSpace(Text[index - 1]) && !char.IsWhiteSpace(Text[index]);
}
