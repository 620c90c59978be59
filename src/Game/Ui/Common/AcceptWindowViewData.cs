namespace Game.Ui.Common;

/// <summary>Asks the player a yes-or-no question; an empty title shows the question alone.</summary>
public sealed class AcceptWindowViewData(string? title, string desc, Action? onConfirmAction = null, Action? onCancelAction = null)
    : ViewShowRequest
{
    public override ViewType ViewType => ViewType.AcceptWindowView;

    public string? Title { get; } = title;

    public string Desc { get; } = desc;

    public Action? OnConfirmAction { get; } = onConfirmAction;

    public Action? OnCancelAction { get; } = onCancelAction;
}
