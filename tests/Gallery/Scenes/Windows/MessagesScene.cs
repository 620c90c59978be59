namespace Gallery.Scenes.Windows;

/// <summary>An alert and a question stacked over the game, and closed by Escape.</summary>
internal sealed class MessagesScene : Scene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("ask", () => Game.Open(new AcceptWindowViewData(Texts.UiResetTitle.Text, Texts.UiResetBody.Text)
        {
            IsDestructive = true, ConfirmWords = Texts.UiResetStart, CancelWords = Texts.UiResetKeep,
        })),
        new("escape", () => Game.Escape()),
        new("no title", () => Game.Open(new AlertWindowData(Texts.UiResetBody.Text))),
        new("yes or no", () => Game.Escape().Open(new AcceptWindowViewData(null, Texts.UiExitTitle.Text))),
    ];

    protected override void Build()
    {
        StartGame(TestGame.Playing);
        Game.Open(new AlertWindowData(Texts.UiVersionupdateresetBody.Text, Texts.UiVersionupdateresetHeader.Text));
    }
}
