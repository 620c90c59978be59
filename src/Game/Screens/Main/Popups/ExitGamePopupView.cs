namespace Game.Screens.Main.Popups;

/// <summary>Asks whether the player really wants to leave.</summary>
public sealed class ExitGamePopupView : MessageWindowView
{
    public override ViewType Type => ViewType.ExitGamePopupView;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        ShowMessage(Texts.UiExitTitle.Text, Texts.UiExitBody.Text, PopupHost.Sad);
        CloseButton.Active = false;
        AddAnswer("Leave", ButtonType.Quiet, Texts.UiExitLeave, World.Current.RequestQuit).Icon = "fail";
        AddAnswer("Stay", ButtonType.Action, Texts.UiExitStay, TryCloseView);
    }
}
