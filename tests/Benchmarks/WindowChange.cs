using Game.App;
using Game.Ui.Common;
using Game.Ui.Requests;
using Game.Ui.Stack;

namespace Benchmarks;

/// <summary>A popup that is opened and closed over the game without a pause: capture, blur, fill, entrance and fade.</summary>
internal sealed class WindowChange : WindowBenchmark
{
    private const int FramesBetweenChanges = 20;

    protected override void Build(Stage stage) => stage.StepsOf("Messages").First().Act();

    protected override IEnumerable<Figure> MeasureMore()
    {
        var windows = BootstrapInstaller.instance.Container.Resolve<IViewService>();
        var alert = new AlertWindowData("We moved every price a little.", "New prices");
        var frames = Frames(() =>
        {
            if (Time.FrameCount % FramesBetweenChanges != 0) return;
            _ = windows.GetViewState(alert.ViewType) == ViewState.Missing ? windows.Show(alert) : windows.Hide(alert.ViewType);
        });
        yield return new Figure("95 in 100 frames while windows change", frames.Slow, "ms", 16.7);
    }
}
