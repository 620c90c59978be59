namespace Game.Screens.Main.Popups;

/// <summary>Tells that knowledge is short, and where it comes from.</summary>
public sealed class NotEnoughKnowladgeView : MessageWindowView
{
    public override ViewType Type => ViewType.NotEnoughKnowladge;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        Say(Texts.UiNoknowledgeTitle.Text, Texts.UiNoknowledgeBody.Text, PopupHost.Studying);
        CloseButton.Active = false;
        AddAnswer("Ok", ButtonType.Action, Texts.UiNoknowledgeClose, TryCloseView).Place = Place.Centre(420, ButtonSize.M.Height);
    }
}
