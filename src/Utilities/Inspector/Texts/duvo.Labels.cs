namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>The caption that nearly every control takes, made by DuvoLabel.</summary>
    /// <param name="Width">0 or less if no width is given.</param>
    /// <param name="ToolTip">If null, the text itself.</param>
    public readonly record struct TextLabel(string? Label, string? ToolTip = null, int Width = -1, DuvoGuiStyle? Style = null)
    {
        public bool IsInitialized => !Label.IsNullOrEmpty();

        public bool GotToolTip => !ToolTip.IsNullOrEmpty();

        public bool GotWidth => Width > 0;

        public bool GotStyle => Style is not null;

        // False keeps Width exactly, so that the fields of several lines line up. A share of the screen is only a limit.
        internal bool IsWidthLimit { get; init; }

        public string TooltipOrLabel => (GotToolTip ? ToolTip : Label) ?? "";

        public static implicit operator string(TextLabel label) => label.ToString();

        public bool TryGetLabel(out string label)
        {
            label = ToString();
            return true;
        }

        // Each Fallback method returns a copy that differs only where the label had no value.
        public TextLabel FallbackHint(Func<string> getHint) => GotToolTip ? this : this with { ToolTip = getHint() };

        public TextLabel FallbackHint(string hint) => GotToolTip ? this : this with { ToolTip = hint };

        public TextLabel FallbackWidth(int width) => GotWidth ? this : this with { Width = width };

        public TextLabel FallbackWidthFraction(float fraction) =>
            GotWidth ? this : this with { Width = ShareOfScreen(fraction), IsWidthLimit = true };

        public TextLabel ApproxWidth() => GotWidth ? this : this with { Width = Utils.GuiMaxWidthFrom(Label) };

        /// <summary>Writes the text into the current line. An empty label takes no room.</summary>
        public TextToken TryWrite()
        {
            if (!IsInitialized) return default;

            CheckLine();
            var width =
                GotWidth ? IsWidthLimit ? Gui.MaxWidth(Width) : Gui.Width(Width)
                : GotToolTip && GotStyle ? default
                : Utils.GuiMaxWidthOption;
            Gui.Label(new GuiContent(Label, TooltipOrLabel), Style?.Current, width);
            return default;
        }

        public override string ToString() => Label ?? "";
    }

    public static TextLabel DuvoLabel(this string? text, int width) => new(text, Width: width);

    public static TextLabel DuvoLabel(this string? text, string? toolTip = null, int width = -1, DuvoGuiStyle? style = null) =>
        new(text, toolTip, width, style);

    public static TextLabel DuvoLabel(this string? text, DuvoGuiStyle? style) => new(text, Style: style);

    /// <param name="widthFraction">A share of the screen's width.</param>
    public static TextLabel DuvoLabel(this string? text, float widthFraction) => new TextLabel(text).FallbackWidthFraction(widthFraction);

    /// <inheritdoc cref="DuvoLabel(string?, float)"/>
    public static TextLabel DuvoLabel(this string? text, string? toolTip, float widthFraction, DuvoGuiStyle? style = null) =>
        new TextLabel(text, toolTip, Style: style).FallbackWidthFraction(widthFraction);

    private static int ShareOfScreen(float fraction) => (int)MathF.Floor(Screen.CanvasSize.X * fraction);
}
