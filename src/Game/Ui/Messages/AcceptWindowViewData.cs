namespace Game.Ui.Messages;

/// <summary>Opens a window with a yes-or-no question. The title may be empty.</summary>
public sealed class AcceptWindowViewData(string? title, string desc, Action? onConfirmAction = null, Action? onCancelAction = null)
    : ViewShowRequest
{
    public override ViewType ViewType => ViewType.AcceptWindowView;

    public string? Title { get; } = title;

    public string Desc { get; } = desc;

    public Action? OnConfirmAction { get; } = onConfirmAction;

    public Action? OnCancelAction { get; } = onCancelAction;

    public Words ConfirmWords { get; init; } = Texts.UiButtonYes;

    public Words CancelWords { get; init; } = Texts.UiButtonNo;

    /// <summary>Confirming deletes something, so the cancel button is the more prominent one.</summary>
    public bool IsDestructive { get; init; }

    /// <summary>The character at the upper edge of the window. It appears only if there is a title.</summary>
    public PopupHost Host { get; init; } = PopupHost.Careful;
}
