using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int maxStringSize = 1000;
    private const int TextFieldWidth = 250;

    public static ChangesToken Edit([NotNullIfNotNull(nameof(val))] ref string? val, int width = TextFieldWidth)
    {
        if (LengthIsTooLong(ref val)) return ChangesToken.False;

        _START();
        var text = Gui.TextField(val ?? "", Gui.MaxWidth(width));
        var token = _END(out var isOwn);
        if (isOwn) val = text;
        return token;
    }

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
    public static ChangesToken EditBig([NotNullIfNotNull(nameof(val))] ref string? val, int height = 100)
    {
        Nl();
        _START();
        var text = Gui.TextArea(val ?? "", Gui.MaxHeight(height), Utils.GuiMaxWidthOption);
        var token = _END(out var isOwn);
        if (isOwn) val = text;
        return token;
    }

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
}
