using System.Text;

namespace Tarnwick.Inspect.Guide;

/// <summary>Builds a code sample line by line.</summary>
public sealed class CodeStringBuilder
{
    private const char TAB = '\t';
    private const int LettersInRow = 48;

    private readonly StringBuilder _sb = new();
    private int _indented;
    private bool _newLineRequested;

    public CodeStringBuilder AppendLine(string text)
    {
        Append(text);
        return AppendLine();
    }

    public CodeStringBuilder AppendLine(char symbol) => AppendLine(symbol.ToString());

    public CodeStringBuilder AppendLine()
    {
        _sb.Append('\n');
        _newLineRequested = true;
        return this;
    }

    public CodeStringBuilder Append(string text)
    {
        if (_newLineRequested) _sb.Append(TAB, _indented);
        _newLineRequested = false;
        _sb.Append(text);
        return this;
    }

    public CodeStringBuilder Append(char symbol) => Append(symbol.ToString());

    /// <summary>Opens a block.</summary>
    public CodeStringBuilder In() => AppendLine('{').Indent();

    /// <summary>Closes a block.</summary>
    public CodeStringBuilder Out() => UnIndent().AppendLine('}');

    public CodeStringBuilder Indent()
    {
        _indented++;
        return this;
    }

    public CodeStringBuilder UnIndent()
    {
        _indented = Math.Max(0, _indented - 1);
        return this;
    }

    public void DrawExample()
    {
        // Long lines wrap. The empty line at the end of the text makes up for the edges of the field.
        var code = ToString();
        var rows = code.Split('\n').Sum(static line => 1 + line.Length / LettersInRow);
        using (duvo.Indent()) code.DuvoLabel().Write_ForCopy_Big(lines: rows).Nl();
    }

    public override string ToString() => _sb.ToString();
}
