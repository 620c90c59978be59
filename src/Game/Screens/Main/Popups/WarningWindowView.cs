namespace Game.Screens.Main.Popups;

/// <summary>A popup with a warning. Its button closes it even while a hard delay token blocks closing other windows.</summary>
public sealed partial class WarningWindowView : MessageWindowView
{
    public override ViewType Type => ViewType.WarningPopUp;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        var warning = data as Data ?? new Data { Header = NoDataTitle, Text = NoDataDesc };
        ShowMessage(warning.Header, warning.Text, PopupHost.Searching);
        CloseButton.Active = false;
        AddAnswer("Ok", ButtonType.Action, Texts.UiButtonClose, ForceCloseView);
    }
}
