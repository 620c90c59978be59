namespace Gallery.Scenes.Popups;

/// <summary>The example of a window.</summary>
internal sealed class ExampleWindowScene : MainScreenScene
{
    protected override void Build()
    {
        base.Build();
        Game.Open(ViewType.MainMenuWindowViewExample);
    }
}
