namespace Gallery.Scenes.Popups;

/// <summary>The example of a window.</summary>
internal sealed class ExampleWindowScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new Step("plus", () => Game.Choose("Plus")),
        new Step("plus again", () => Game.Choose("Plus")),
    ];

    protected override void Build()
    {
        base.Build();
        Game.Open(ViewType.MainMenuWindowViewExample);
    }
}
