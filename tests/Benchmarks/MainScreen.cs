using Game.Screens.Main.MainMenu;

namespace Benchmarks;

/// <summary>The main screen of a late game: at rest, under a rain of coins, and shown anew as after closing a window.</summary>
internal sealed class MainScreen : WindowBenchmark
{
    private const int FramesApart = 60;

    private TestGame _game = null!;

    protected override void Build(Stage stage)
    {
        stage.StepsOf("MainLate").First().Act();
        _game = stage.Game!;
    }

    protected override IEnumerable<Figure> MeasureMore()
    {
        var hero = _game.Find("Character");
        var rewarded = Frames(Repeating(() =>
        {
            _game.Get<IMoneyService>().Money.Add(1e6);
            _game.Get<ICurrencyAnimationService>().RequestCurrencyAnimation(OxaStatType.Money, hero);
        }));
        yield return new Figure(MovingFrames, rewarded.Slow, "ms", 16.7);

        var changing = Frames(Repeating(() => _game.Windows.Show(new MainMenuWindowView.Data(), clearStack: true)));
        yield return new Figure("95 in 100 frames of window changes", changing.Slow, "ms", 16.7);
    }

    private static Action Repeating(Action action) => () =>
    {
        if (Time.FrameCount % FramesApart == 0) action();
    };
}
