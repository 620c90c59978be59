namespace Game.Screens.Features.Videos;

/// <summary>A plain popup shown while a video loads.</summary>
public sealed class AdWindowView : VideoWaitView
{
    public override ViewType Type => ViewType.AdWindowView;

    protected override GameObject Layout() =>
        new PopupFrame(Texts.UiAdTitle) { Children = [new Label(Texts.UiAdWait1, Style.Message)] };
}
