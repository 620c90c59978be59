namespace Game.Screens.Features.Videos;

/// <summary>Thanks the player for a long session.</summary>
public sealed partial class SessionDurationPopupView : TypedViewWithCloseButton
{
    public override ViewType Type => ViewType.SessionDurationPopupView;

    protected override GameObject Layout() =>
        new PopupFrame(Texts.UiSessionTitle, PopupHost.Television) { Children = [new Label(Texts.UiSessionBody, Style.Message)] };

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        if (data is not Data) Log.Error($"{nameof(SessionDurationPopupView)} wasn't set with correct data");
    }
}
