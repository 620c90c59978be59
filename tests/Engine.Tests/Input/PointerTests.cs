namespace Engine.Tests.Input;

public sealed class PointerTests : WorldTest
{
    private readonly Listener _button = new() { Name = "Buy", Place = Place.Sized(height: 400) };
    private readonly Group _group = new();
    private readonly ScrollView _list;
    private int _clicks;

    public PointerTests()
    {
        var content = new Column { Place = Place.Top(), Children = [_button, new GameObject { Place = Place.Sized(height: 3000) }] };
        _list = Show(new ScrollView { Content = content, Components = [_group], Children = [content] });
        _button.Clicked.Add(() => _clicks++);
        World.Step();
    }

    private Vector2 OnButton => _button.GameObject.CanvasRect.Centre;

    [Fact]
    public void APressAndReleaseInOneFrameIsOneClickAfterWhichThePointerLeaves()
    {
        Pointer.Press(OnButton);
        Pointer.Release(OnButton);
        World.Run(1);
        Assert.Equal((1, 1), (_clicks, _button.Exits));
        Assert.Equal(PressState.Hovered, _button.State);
    }

    [Fact]
    public void ADragScrollsGlidesAndCancelsTheClick()
    {
        World.Drag(OnButton, OnButton + new Vector2(0, 150));
        var released = _list.Offset;
        World.Run(3);
        Assert.Equal(0, _clicks);
        Assert.InRange(_list.Offset, released + 50, _list.MostOffset);
    }

    [Theory]
    [InlineData(-100, 1480)]
    [InlineData(3, 0)]
    public void TheWheelStopsAtTheEnds(float notches, float offset)
    {
        Pointer.Wheel(OnButton, notches);
        World.Run(2);
        Assert.Equal(offset, _list.Offset, 0.1f);
    }

    [Fact]
    public void ALockedGroupACoverAndLeavingAllPreventTheClick()
    {
        _group.Interactable = false;
        World.Tap("Buy");
        _group.Interactable = true;

        Pointer.Press(OnButton);
        World.Step();
        World.SetAway(true);
        World.SetAway(false);
        Pointer.Release(OnButton);
        World.Step();

        Show(new HitArea());
        Assert.Throws<InvalidOperationException>(() => World.Tap("Buy"));
        Assert.Equal(0, _clicks);
    }

    [Fact]
    public void AButtonThatIsSwitchedOffStillClicks()
    {
        _button.Enabled = false;
        World.Tap("Buy");
        Assert.Equal(1, _clicks);
    }

    private sealed class Listener : Button, IPointerExitHandler
    {
        public int Exits { get; private set; }

        public void OnPointerExit(PointerEvent pointer) => Exits++;
    }
}
