/*
 * Fills a small popup with the deep link's id and lets its button close it.
 */
namespace Game.Screens.Features.CrossPromotion;

/// <summary>Shows the id of the deep link through which another game opened this one.</summary>
public sealed partial class CrossPromoReceiverView : TypedViewWithCloseButton
{
    /// <summary>
    /// The id comes from outside the game, so tags in it are shown as plain text.
    /// </summary>
    private readonly Label _titleText = new(Style.Heading) { ReadsTags = false };
    private readonly ActionButton _continueButton = new(ButtonType.Action, Texts.UiPromoContinue) { Name = "Continue", Width = 440 };

    public override ViewType Type => ViewType.CrossPromoReceiverView;

    protected override GameObject Layout() => new PopupFrame(Texts.UiPromoWelcome)
    {
        Children = [new PictureTile("icons/gamepad") { Place = Place.Square(240) }, _titleText, _continueButton],
    };

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        BindClick(_continueButton, TryCloseView);
        // Data of another kind or a request without a receiver gives an empty title instead of an
        // exception.
        _titleText.Text = (data as Data)?.CrossPromo?.DeepLinkId ?? "";
    }
}
