using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int maxStringSize = 1000;
    private const int TextFieldWidth = 250;

    public static ChangesToken Edit([NotNullIfNotNull(nameof(val))] ref string? val, int width = TextFieldWidth) =>
        EditText(ref val, width, keepsTyping: true);

    public static ChangesToken Edit(this TextLabel label, [NotNullIfNotNull(nameof(val))] ref string? val)
    {
        if (LengthIsTooLong(ref val)) return ChangesToken.False;

        label.TryWrite();
        return Edit(ref val);
    }

    public static ChangesToken Edit(this TextLabel label, [NotNullIfNotNull(nameof(val))] ref string? val, int valueWidth)
    {
        label.TryWrite();
        return Edit(ref val, valueWidth);
    }

    /// <summary>Several lines of text, which start on a line of their own.</summary>
    public static ChangesToken EditBig([NotNullIfNotNull(nameof(val))] ref string? val, int height = 100) =>
        EditBigText(ref val, height, keepsTyping: true);

    public static ChangesToken EditBig(this TextLabel label, [NotNullIfNotNull(nameof(val))] ref string? val, int height = 100)
    {
        label.TryWrite();
        return EditBig(ref val, height);
    }

    /// <summary>A text that is too long for a field can only be copied or deleted.</summary>
    /// <returns>Whether that is offered in place of a field.</returns>
    internal static bool LengthIsTooLong([NotNullIfNotNull(nameof(label))] ref string? label)
    {
        if (label is not { Length: >= maxStringSize }) return false;

        if (Icon.Delete.ClickUnFocus())
        {
            label = "";
            return false;
        }

        if ($"String is too long: {label[..10]} COPY".DuvoLabel().Click()) SetCopyPasteBuffer(label);
        return true;
    }

    /// <param name="keepsTyping">Whether the field shows what is typed while it has the keyboard, or always the value.</param>
    private static ChangesToken EditText([NotNullIfNotNull(nameof(val))] ref string? val, int width, bool keepsTyping)
    {
        if (LengthIsTooLong(ref val)) return ChangesToken.False;

        _START();
        return EndText(ref val, Gui.TextField(val ?? "", Gui.MaxWidth(width)), keepsTyping);
    }

    /// <inheritdoc cref="EditText"/>
    private static ChangesToken EditBigText([NotNullIfNotNull(nameof(val))] ref string? val, int height, bool keepsTyping)
    {
        Nl();
        _START();
        return EndText(ref val, Gui.TextArea(val ?? "", Gui.MaxHeight(height), Utils.GuiMaxWidthOption), keepsTyping);
    }

    private static ChangesToken EndText([NotNullIfNotNull(nameof(val))] ref string? val, string text, bool keepsTyping)
    {
        var token = _END(out var isOwn);
        if (isOwn) val = text;
        if (!keepsTyping) Gui.EndTyping();
        return token;
    }
}
