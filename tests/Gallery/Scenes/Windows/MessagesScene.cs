namespace Gallery.Scenes.Windows;

/// <summary>An alert and a question stacked over the game, and closed by Escape.</summary>
internal sealed class MessagesScene : Scene
{
    private TestGame _game = null!;

    protected override IEnumerable<Step> Steps =>
    [
        new("ask", () => _game.Open(new AcceptWindowViewData(Texts.UiResetTitle.Text, Texts.UiResetBody.Text)
        {
            IsDestructive = true, ConfirmWords = Texts.UiResetStart, CancelWords = Texts.UiResetKeep,
        })),
        new("escape", () => _game.Escape()),
        new("no title", () => _game.Open(new AlertWindowData(Texts.UiResetBody.Text))),
        new("yes or no", () => _game.Escape().Open(new AcceptWindowViewData(null, Texts.UiExitTitle.Text))),
    ];

    protected override void Build()
    {
        _game = StartGame(TestGame.Playing);
        _game.Open(new AlertWindowData(Texts.UiVersionupdateresetBody.Text, Texts.UiVersionupdateresetHeader.Text));
    }
}
