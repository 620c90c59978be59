namespace Game.Screens.Main.Popups;

/// <summary>Shown when knowledge is missing, with an explanation of how to get more.</summary>
public sealed class NotEnoughKnowladgeView : MessageWindowView
{
    public override ViewType Type => ViewType.NotEnoughKnowladge;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        ShowMessage(Texts.UiNoknowledgeTitle.Text, Texts.UiNoknowledgeBody.Text, PopupHost.Studying);
        CloseButton.Active = false;
        AddAnswer("Ok", ButtonType.Action, Texts.UiNoknowledgeClose, TryCloseView).Place = Place.Centre(420, ButtonSize.M.Height);
    }
}
