namespace Game.Screens.Features.Videos;

/// <summary>The plainest wait for a video.</summary>
public sealed class AdWindowView : VideoWaitView
{
    public override ViewType Type => ViewType.AdWindowView;

    protected override GameObject Layout() =>
        new PopupFrame(Texts.UiAdTitle) { Children = [new Label(Texts.UiAdWait1, Style.Message)] };
}
