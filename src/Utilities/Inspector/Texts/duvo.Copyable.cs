namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int TEXT_LINE_HEIGHT = 17;
    private const int LineFeedsOfBigText = 5;
    private const int LongestToolTip = 1000;
    private const string CopyHint = "Copy text to clipboard";

    /// <summary>A hint that is not shown again once the user has dismissed it.</summary>
    /// <param name="key">The preference that remembers this.</param>
    /// <returns>Whether the hint is shown.</returns>
    public static StateToken WriteOneTimeHint(this TextLabel text, string key)
    {
        if (Preferences.GetInt(key) != 0) return StateToken.False;

        Nl();
        text.WriteHint(startNewLineAfter: false);
        if (Icon.Done.ClickUnFocus("Got it").Nl()) HideOneTimeHint(key);
        return StateToken.True;
    }

    public static void HideOneTimeHint(string key) => Preferences.SetInt(key, 1);

    public static void ResetOneTimeHint(string key) => Preferences.SetInt(key, 0);

    /// <summary>Shows the full text of an exception, with buttons that copy and log it.</summary>
    public static TextToken Write(this Exception exception)
    {
        var text = exception.ToString();
        Icon.Warning.Draw(defaultButtonSize);
        var isTooLong = text.Length >= maxStringSize;
        if (!isTooLong) text.DuvoLabel().Write_ForCopy();
        ClickCopy(text, CopyHint);
        if ("Log".DuvoLabel().Click()) Log.Error(text);
        Nl();
        if (isTooLong) WriteBigForCopy(text, StackTraceLines);
        return default(TextToken).Nl();
    }

    /// <summary>A text in a field, so that it can be selected; typing changes nothing.</summary>
    public static ChangesToken Write_ForCopy(this TextLabel text, bool showCopyButton = false, bool writeAsEditField = true)
    {
        string? shown = text;
        var token = EditText(ref shown, TextFieldWidth, keepsTyping: false);
        if (showCopyButton) ClickCopy(text, CopyHint);
        return token;
    }

    /// <param name="width">Has no effect.</param>
    /// <inheritdoc cref="Write_ForCopy(TextLabel, bool, bool)"/>
    public static ChangesToken Write_ForCopy(this TextLabel text, int width, bool showCopyButton = false, bool writeAsEditField = true) =>
        text.Write_ForCopy(showCopyButton, writeAsEditField);

    /// <summary>A label, then a text in a field, so that it can be selected; typing changes nothing.</summary>
    public static ChangesToken Write_ForCopy(this TextLabel label, string? value, bool showCopyButton = false)
    {
        label.Write();
        var token = EditText(ref value, TextFieldWidth, keepsTyping: false);
        if (showCopyButton) ClickCopy(value, $"Copy {label} to clipboard");
        return token;
    }

    /// <summary>Several lines of text that can be selected. Of a long text, only the first line shows.</summary>
    public static ChangesToken Write_ForCopy_Big(this TextLabel value, bool showCopyButton = false, int lines = 5)
    {
        if (showCopyButton && CopyHint.DuvoLabel().Click().Nl()) SetCopyPasteBuffer(value);
        return WriteBigForCopy(value, lines);
    }

    public static ChangesToken Write_ForCopy_Big(this TextLabel label, string? value, bool showCopyButton = false, int lines = 5)
    {
        label.Write();
        if (showCopyButton) ClickCopy(value, CopyHint);
        Nl();
        return WriteBigForCopy(value, lines);
    }

    public static bool ContainsAtLeast(this string? text, char symbol, int occurances) =>
        !text.IsNullOrEmpty() && text.Count(letter => letter == symbol) >= Math.Max(1, occurances);

    private static ChangesToken WriteBigForCopy(string? text, int lines)
    {
        // The edges of the field take as much room as another line.
        var height = (lines + 1) * TEXT_LINE_HEIGHT;
        if (!PaintingGameViewUI || !text.ContainsAtLeast('\n', LineFeedsOfBigText))
            return EditBigText(ref text, height, keepsTyping: false);

        $".....   Big Text Has Many Lines: {text!.FirstLine()}".DuvoLabel(text!.Length <= LongestToolTip ? text : "").Write();
        return ChangesToken.False;
    }

    private static void ClickCopy(string? text, string hint)
    {
        if (Icon.Copy.Click(hint)) SetCopyPasteBuffer(text ?? "");
    }
}
