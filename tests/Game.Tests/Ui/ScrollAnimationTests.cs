namespace Game.Tests.Ui;

public sealed class ScrollAnimationTests : IDisposable
{
    private readonly World _world = new();
    private readonly ScrollRectAnimationForGridLayout _animation = new();
    private readonly ScrollView _view = new() { Place = Place.Centre(500, 500) };

    public ScrollAnimationTests()
    {
        _view.Content = _view.GameObject.AddChild(new GameObject
        {
            Place = Place.Top(),
            Components = [new Grid { Columns = 1, CellHeight = 100, Gap = 10 }],
            Children = [.. Enumerable.Range(0, 20).Select(_ => new GameObject())],
        });
        _world.Canvas.AddChild(_view.GameObject.Add(_animation));
    }

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(5, 1f, 275, 550)]
    [InlineData(5, 0f, 550, 550)]
    [InlineData(40, 1f, 1690, 1690)]
    public void It_reaches_the_row_in_its_time_or_rests_at_the_end(int row, float seconds, float halfWay, float end)
    {
        _animation.ScrollToElementForDuration(row, seconds);
        _world.Run(0.5);
        Assert.Equal(halfWay, _view.Offset, tolerance: 1);
        _world.Run(0.55);
        Assert.Equal(end, _view.Offset, tolerance: 0.1);
        Assert.False(_animation.Animating);
    }

    [Fact]
    public void Slowing_down_still_reaches_the_target()
    {
        _animation.ScrollToElementFastToSlow(9, 5);
        _world.RunUntil(() => !_animation.Animating, maxSeconds: 1);
        Assert.Equal(990, _view.Offset, tolerance: 0.1);
    }

    [Fact]
    public void It_stops_when_the_player_or_other_code_moves_the_content()
    {
        _animation.ScrollToElementBySpeed(10, 100);
        _world.TapAt(_view.GameObject.CanvasRect.Centre);
        Assert.False(_animation.Animating);

        _animation.TargetOffset = 1109;
        Assert.Equal((10, true), (_animation.TargetScrollRowOrColumn, _animation.Animating));
        Pointer.Wheel(_view.GameObject.CanvasRect.Centre, -1);
        _world.Step();
        Assert.False(_animation.Animating);

        _animation.ScrollToElement(10);
        for (var frame = 0; frame < 5; frame++)
        {
            _view.Offset += 3;
            _world.Step();
        }

        Assert.False(_animation.Animating);
    }
}
