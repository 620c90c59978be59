namespace Game.Ui.Messages;

/// <summary>Opens a window with a message and an OK button. The title may be empty.</summary>
public sealed class AlertWindowData(string desc, string titleText = "", Action? onCloseAction = null) : ViewShowRequest
{
    public AlertWindowData(string desc, Action? onCloseAction) : this(desc, "", onCloseAction) { }

    public override ViewType ViewType => ViewType.AlertWindowView;

    public string Desc { get; } = desc;

    public string TitleText { get; } = titleText;

    public Action? OnCloseAction { get; } = onCloseAction;

    /// <summary>Whether the player has closed the window. It can also go because others open.</summary>
    public bool IsClosed { get; internal set; }

    /// <summary>The character at the upper edge of the window. It appears only if there is a title.</summary>
    public PopupHost Host { get; init; } = PopupHost.Content;
}
