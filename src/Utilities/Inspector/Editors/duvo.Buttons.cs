namespace Tarnwick.Inspect;

public static partial class duvo
{
    /// <summary>A text button.</summary>
    public static ChangesToken Click(this TextLabel text) =>
        TextButton(text, text.ToolTip).FeedChanges_Internal(LatestInteractionEvent.Click);

    public static ChangesToken Click(this TextLabel text, Action onClick) => text.Click().OnChanged(onClick);

    /// <summary>A text button that runs a method and shows its name.</summary>
    public static ChangesToken Click(this Action action) => $"{action.Method.Name}()".DuvoLabel().Click(action);

    /// <summary>A text button that takes the keyboard from any field.</summary>
    public static ChangesToken ClickUnFocus(this TextLabel text) => TextButton(text, text.TooltipOrLabel).Unfocusing();

    /// <summary>Blue text that can be clicked.</summary>
    public static ChangesToken ClickText(this TextLabel text, int fontSize)
    {
        CheckLine();
        return ShowButton(text, text.TooltipOrLabel, Styles.ScalableBlueText(fontSize)).FeedChanges_Internal(LatestInteractionEvent.Click);
    }

    /// <summary>Text that can be clicked although it looks like a label.</summary>
    public static ChangesToken ClickLabel(this TextLabel text)
    {
        text = text.GotToolTip ? text : text with { ToolTip = $"Click {text}" };
        CheckLine();
        using (SetBgColorDisposable(Color.Clear)) return ShowButton(text, text.ToolTip, text.Style ?? Styles.ClickableText).Unfocusing();
    }

    /// <summary>Blue text that opens an address in the browser.</summary>
    public static ChangesToken ClickLink(this TextLabel text, string link) =>
        (text.GotToolTip ? text : text with { ToolTip = $"Go To: {link}" }).ClickText(12).OnChanged(() => TwPlexo.OpenBrowser(link));

    public static ChangesToken UnfocusOnChange(this ChangesToken token)
    {
        if (token) UnFocus();
        return token;
    }

    public static ChangesToken UnfocusOnChange(this ChangesToken token, LatestInteractionEvent latestEvent) =>
        token.UnfocusOnChange().IsChanged.FeedChanges_Internal(latestEvent);

    private static ChangesToken Unfocusing(this bool isClicked) =>
        new ChangesToken(isClicked).UnfocusOnChange(LatestInteractionEvent.Click);

    private static bool TextButton(TextLabel text, string? toolTip)
    {
        CheckLine();
        return Gui.Button(new GuiContent(text, toolTip), Utils.GuiMaxWidthOptionFrom(text));
    }

    private static bool ShowButton(TextLabel text, string? toolTip, DuvoGuiStyle style)
    {
        var width = text.GotWidth ? Gui.MaxWidth(text.Width) : Utils.GuiMaxWidthOptionFrom(text, style.Current);
        return Gui.Button(new GuiContent(text, toolTip), style.Current, width);
    }
}
