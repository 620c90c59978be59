namespace Game.Ui.Messages;

/// <summary>Asks the player a yes-or-no question; an empty title shows the question alone.</summary>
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

    /// <summary>Confirming loses something, so its button is the quiet one and cancelling stands out.</summary>
    public bool IsDestructive { get; init; }

    /// <summary>Looks over the edge of a question that has a title.</summary>
    public PopupHost Host { get; init; } = PopupHost.Careful;
}
