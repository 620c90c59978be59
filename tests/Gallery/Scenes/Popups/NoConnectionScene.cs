namespace Gallery.Scenes.Popups;

/// <summary>What a game on server time shows while the server is silent.</summary>
internal sealed class NoConnectionScene : Scene
{
    protected override IEnumerable<Step> Steps => [new("whistle again", () => World.Tap("Retry"))];

    protected override void Build() => StartGame(TestGame.Playing).Get<IViewService>().Show(ViewType.NoConnectionWindowView).Forget();
}
