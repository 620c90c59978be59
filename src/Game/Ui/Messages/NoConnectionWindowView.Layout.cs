namespace Game.Ui.Messages;

partial class NoConnectionWindowView
{
    private readonly Puppet _searcher = new("host") { Place = Place.TopCentre(-376, 500, 416).Floating() };
    private ActionButton _retry = null!;

    protected override GameObject Layout()
    {
        var frame = new PopupFrame(host: PopupHost.Searching with { Picture = null })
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
        // Behind the card, so that he looks over its edge.
        frame.Panel.AddChild(_searcher).GameObject.SendToBack();
        _searcher.SetSkin("searching");
        return frame;
    }
}
