namespace Game.Ui.Messages;

/// <summary>Asks for a message with an OK button; an empty title shows the message alone.</summary>
public sealed class AlertWindowData(string desc, string titleText = "", Action? onCloseAction = null) : ViewShowRequest
{
    public AlertWindowData(string desc, Action? onCloseAction) : this(desc, "", onCloseAction) { }

    public override ViewType ViewType => ViewType.AlertWindowView;

    public string Desc { get; } = desc;

    public string TitleText { get; } = titleText;

    public Action? OnCloseAction { get; } = onCloseAction;

    /// <summary>Looks over the edge of an alert that has a title.</summary>
    public PopupHost Host { get; init; } = PopupHost.Content;
}
