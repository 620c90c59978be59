/*
 * Builds a frame without a close button, so the player's way out is Retry, which FillInternal
 * binds to TryCloseView.
 */
namespace Game.Ui.Messages;

partial class NoConnectionWindowView
{
    private PopupFrame _frame = null!;
    private Puppet _searcher = null!;
    private ActionButton _retry = null!;

    protected override GameObject Layout()
    {
        // The host has no picture because the puppet added below takes its place. FillInternal
        // repeats this when it sets the host for the player's gender.
        _frame = new PopupFrame(host: PopupHost.Searching with { Picture = null })
        {
            HasClose = false,
            Padding = new Insets(Space.XL, 72, Space.XL, Space.XL),
            Gap = Space.XL,
            Children =
            [
                new Label(Texts.UiErrorConnection, Style.Message),
                _retry = new ActionButton(ButtonType.Action, Texts.UiErrorConnectionRetry, ButtonSize.S) { Name = "Retry", Width = 400 },
            ],
        };
        _searcher = _frame.AddPuppetHost();
        return _frame;
    }
}
