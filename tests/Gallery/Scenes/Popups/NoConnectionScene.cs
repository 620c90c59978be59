namespace Gallery.Scenes.Popups;

/// <summary>The window that is shown while the game cannot get the time from its server.</summary>
internal sealed class NoConnectionScene : Scene
{
    protected override IEnumerable<Step> Steps => [new("whistle again", () => World.Tap("Retry"))];

    protected override void Build() => StartGame(TestGame.Playing).Get<IViewService>().Show(ViewType.NoConnectionWindowView).Forget();
}
