namespace Tarnwick.Inspect;

public static partial class duvo
{
    public static TextToken Write(this TextLabel label) => label.TryWrite();

    /// <param name="defaultWidth">A share of the screen's width, for a label without a width.</param>
    public static TextToken Write(this TextLabel label, float defaultWidth) => label.FallbackWidthFraction(defaultWidth).TryWrite();

    /// <summary>Only the label: an engine object itself shows in an editor alone.</summary>
    public static TextToken Write(this TextLabel label, IDestroyable? obj) => label.TryWrite();

    /// <inheritdoc cref="Write(TextLabel, IDestroyable)"/>
    public static TextToken Write(this IDestroyable? obj) => default;

    /// <summary>Text that wraps over as many lines as it needs.</summary>
    public static TextToken WriteBig(this TextLabel text) => (text with { Style = Styles.OverflowText }).TryWrite().Nl();

    public static TextToken WriteBig(this TextLabel title, TextLabel contents)
    {
        title.TryWrite().Nl();
        return contents.WriteBig();
    }

    public static TextToken WriteHint(this TextLabel text, bool startNewLineAfter = true)
    {
        WriteIn(Styles.HintText, text);
        return startNewLineAfter ? default(TextToken).Nl() : default;
    }

    public static TextToken WriteWarning(this TextLabel text)
    {
        WriteIn(Styles.WarningText, text);
        return default(TextToken).Nl();
    }

    /// <summary>The progress in percent, as text.</summary>
    /// <param name="value">From 0 to 1.</param>
    public static TextToken DrawProgressBar(this TextLabel label, float value) =>
        (label with { Label = $"{label}: {(int)MathF.Floor(value * 100)}%" }).TryWrite();

    /// <summary>A line across the page.</summary>
    public static void Line() => Line(PaintingGameViewUI ? Color.White : Color.Black);

    public static void Line(Color color)
    {
        Nl();
        var tint = Gui.Color;
        Gui.Color = color;
        Gui.Box(default, Styles.HorizontalLine.Current, Gui.ExpandWidth(), PaintingGameViewUI ? Utils.GuiMaxWidthOption : default);
        Gui.Color = tint;
    }

    private static void WriteIn(DuvoGuiStyle style, TextLabel text)
    {
        CheckLine();
        Gui.Label(text.ToString(), style.Current, Utils.GuiMaxWidthOption);
    }
}
