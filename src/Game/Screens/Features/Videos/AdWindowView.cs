namespace Game.Screens.Features.Videos;

/// <summary>The plainest wait for a video.</summary>
public sealed class AdWindowView : VideoWaitView
{
    private PopupFrame _frame = null!;

    public override ViewType Type => ViewType.AdWindowView;

    protected override GameObject Layout() =>
        _frame = new PopupFrame(Texts.UiAdTitle) { Children = [new Label(Texts.UiAdWait1, Style.Message)] };

    protected override void FillInternal(ViewData data, ViewContext context) => BindClick(_frame.CloseButton, TryCloseView);
}
