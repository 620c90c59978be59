namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int AnswerSize = 30;

    /// <summary>
    /// An icon button for what cannot be undone. Its first click puts a question with NO and YES in its place; only YES counts.
    /// </summary>
    /// <param name="confirmationTag">Identifies this button. It must be the same in every pass.</param>
    /// <param name="toolTip">The tooltip, which is also the question.</param>
    public static ChangesToken ClickConfirm(this Icon icon, string confirmationTag, string toolTip = "", int width = defaultButtonSize) =>
        ConfirmationDialogue.Pending.IsRequestedFor(confirmationTag)
            ? ConfirmClick()
            : icon.RequestConfirmation(confirmationTag, null, toolTip, width);

    /// <summary>A button for what cannot be undone, on one of several objects whose buttons share a tag.</summary>
    public static ChangesToken ClickConfirm(this Icon icon, string confirmationTag, object? obj, string toolTip = "",
        int width = defaultButtonSize) =>
        ConfirmationDialogue.Pending.IsRequestedFor(confirmationTag, obj)
            ? ConfirmClick()
            : icon.RequestConfirmation(confirmationTag, obj, toolTip, width);

    public static ChangesToken ClickConfirm(this TextLabel text, string confirmationTag)
    {
        if (ConfirmationDialogue.Pending.IsRequestedFor(confirmationTag)) return ConfirmClick();
        if (text.ClickUnFocus()) ConfirmationDialogue.Pending.Request(confirmationTag, details: text.ToolTip ?? "");
        return ChangesToken.False;
    }

    public static ChangesToken ClickLabelConfirm(this TextLabel text, string confirmationTag)
    {
        if (ConfirmationDialogue.Pending.IsRequestedFor(confirmationTag)) return ConfirmClick();
        if (text.ClickLabel()) ConfirmationDialogue.Pending.Request(confirmationTag);
        return ChangesToken.False;
    }

    /// <summary>The question with its two answers.</summary>
    public static ChangesToken ConfirmClick()
    {
        Nl();
        using (SetBgColorDisposable(BgColorReplaced ? PreviousColors.Last() : Gui.BackgroundColor))
        {
            if (Icon.Close.Click(Msg.No.GetText(), AnswerSize)) ConfirmationDialogue.Pending.Close();
            ConfirmationDialogue.Pending.ConfirmationText.DuvoLabel().WriteHint(startNewLineAfter: false);
            if (!Icon.Done.Click(Msg.Yes.GetText(), AnswerSize)) return ChangesToken.False.Nl();

            ConfirmationDialogue.Pending.Close();
            return ChangesToken.True;
        }
    }

    private static ChangesToken RequestConfirmation(this Icon icon, string tag, object? obj, string toolTip, int width)
    {
        if (icon.ClickUnFocus(toolTip, width))
            ConfirmationDialogue.Pending.Request(tag, obj, toolTip.IsNullOrEmpty() ? icon.GetTranslations().Text : toolTip);
        return ChangesToken.False;
    }
}
