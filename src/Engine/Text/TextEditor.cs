using System.Globalization;

namespace Engine.Text;

/// <summary>Answers the character to insert at that index of the text, or '\0' to refuse it.</summary>
public delegate char CharacterFilter(string text, int index, char added);

/// <summary>A line of text with its caret and selection, and what keys do to them.</summary>
internal sealed class TextEditor
{
    private const int MostCharacters = 1000;

    private int _caret, _anchor;

    public string Text { get; private set; } = "";
    public int SelectionStart => Math.Min(_caret, _anchor);
    public int SelectionEnd => Math.Max(_caret, _anchor);

    private bool HasSelection => _caret != _anchor;

    public void Reset(string text)
    {
        Text = text;
        MoveTo(text.Length, selecting: false);
    }

    public void SelectAll() => (_anchor, _caret) = (0, Text.Length);

    public void MoveTo(int index, bool selecting)
    {
        _caret = index;
        if (!selecting) _anchor = index;
    }

    public void Apply(Keystroke stroke, CharacterFilter? filter)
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
                if (stroke.Key == Key.X) RemoveUpTo(_caret);
                break;
        }
    }

    // The filter sees the text without the selection, but a refused character leaves the selection standing.
    private void Insert(string characters, CharacterFilter? filter)
    {
        foreach (var typed in characters)
        {
            var rest = Text.Remove(SelectionStart, SelectionEnd - SelectionStart);
            if (rest.Length >= MostCharacters) return;
            var character = char.IsControl(typed) ? '\0' : filter?.Invoke(rest, SelectionStart, typed) ?? typed;
            if (character == '\0') continue;
            Text = rest.Insert(SelectionStart, character.ToString());
            MoveTo(SelectionStart + 1, selecting: false);
        }
    }

    /// <summary>Removes the selection or, when there is none, what lies between the caret and the index.</summary>
    private void RemoveUpTo(int index)
    {
        if (!HasSelection) _anchor = index;
        Text = Text.Remove(SelectionStart, SelectionEnd - SelectionStart);
        MoveTo(SelectionStart, selecting: false);
    }

    private int Previous(bool byWord) => Stops(byWord).LastOrDefault(index => index < _caret);

    private int Next(bool byWord) => Stops(byWord).FirstOrDefault(index => index > _caret, Text.Length);

    private IEnumerable<int> Stops(bool byWord) =>
        StringInfo.ParseCombiningCharacters(Text).Where(index => !byWord || (index > 0 && Text[index - 1] == ' ' && Text[index] != ' '));
}
