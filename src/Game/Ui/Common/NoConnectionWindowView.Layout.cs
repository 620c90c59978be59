/*
 * Lays out the connection error popup: a character, the message and a retry button. The frame has
 * no close button, so retry is the only control placed here.
 */
using Engine.Puppets;

namespace Game.Ui.Common;

partial class NoConnectionWindowView
{
    private readonly Puppet _searcher = new("host") { Place = Place.Top(-345, 416, sides: 90).Floating() };
    /// <summary>
    /// Null until Layout has run, so nothing may use it earlier.
    /// </summary>
    private ActionButton _retry = null!;

    protected override GameObject Layout()
    {
        var frame = new PopupFrame
        {
            HasClose = false,
            Children =
            [
                _searcher,
                new Label(Texts.UiErrorConnection, Style.Message),
                _retry = new ActionButton(ButtonType.Action, Texts.UiErrorConnectionRetry) { Name = "Retry" },
            ],
        };
        _searcher.SetSkin("searching");
        return frame;
    }
}
