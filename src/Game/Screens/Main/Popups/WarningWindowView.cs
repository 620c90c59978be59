namespace Game.Screens.Main.Popups;

/// <summary>A warning with a header. Its button works even while other windows may not be closed.</summary>
public sealed partial class WarningWindowView : MessageWindowView
{
    public override ViewType Type => ViewType.WarningPopUp;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        var warning = data as Data ?? new Data { Header = NoDataTitle, Text = NoDataDesc };
        Say(warning.Header, warning.Text, PopupHost.Searching);
        CloseButton.Active = false;
        AddAnswer("Ok", ButtonType.Action, Texts.UiButtonClose, ForceCloseView);
    }
}
