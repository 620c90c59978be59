namespace Gallery.Scenes.Windows;

internal sealed class LoadingScene : Scene
{
    private readonly LoadingWindowView _window = new();

    protected override IEnumerable<Step> Steps => [new("fade away", () => _window.Hide(), Seconds: 0.3)];

    protected override void Build()
    {
        Show(new Box(Fills.Window), _window);
        _window.Fill(new LoadingInfo(0.667f, "Waking the taco"));
    }
}
