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
    public void A_press_and_release_in_one_frame_is_one_click_after_which_the_pointer_leaves()
    {
        Pointer.Press(OnButton);
        Pointer.Release(OnButton);
        World.Run(1);
        Assert.Equal(1, _clicks);
        Assert.Equal(1, _button.Exits);
        Assert.Equal(PressState.Hovered, _button.State);
    }

    [Fact]
    public void A_drag_scrolls_continues_by_inertia_and_cancels_the_click()
    {
        World.Drag(OnButton, OnButton + new Vector2(0, 150));
        var released = _list.Offset;
        World.Run(3);
        Assert.Equal(0, _clicks);
        Assert.InRange(_list.Offset, released + 50, _list.MaxOffset);
    }

    [Theory]
    [InlineData(-100, 1480)]
    [InlineData(3, 0)]
    public void The_wheel_stops_at_the_ends(float notches, float offset)
    {
        Pointer.Wheel(OnButton, notches);
        World.Run(2);
        Assert.Equal(offset, _list.Offset, 0.1f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_list_that_fits_into_a_higher_window_is_where_it_was_once_the_window_is_lower_again(bool startsAtBottom)
    {
        if (startsAtBottom) _list.Content!.Place = Place.Bottom();
        World.Step();
        _list.JumpTo(1200);
        foreach (var height in (int[])[1500, 1800, 1200])
        {
            Screen.Resize(new Vector2(540, height));
            World.Step();
            Assert.InRange(_list.Offset, 0, _list.MaxOffset);
            World.Run(1);
        }

        Screen.Resize(new Vector2(540, 960));
        World.Run(1);
        Assert.Equal(1200, _list.Offset, 0.1f);
    }

    [Fact]
    public void A_locked_group_an_object_in_front_and_a_minimised_window_prevent_the_click()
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

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Losing_the_focus_ends_a_press_and_keeps_the_click_before_it(int framesBetween)
    {
        Pointer.Press(OnButton);
        Pointer.Release(OnButton);
        Pointer.Press(OnButton);
        for (var i = 0; i < framesBetween; i++) World.Step();
        Pointer.LoseFocus();
        Pointer.Move(OnButton + new Vector2(0, 150));
        World.Run(1);
        Assert.Equal(0, _list.Offset);

        Pointer.Release(OnButton);
        World.Step();
        Assert.Equal(1, _clicks);
        Assert.Equal(PressState.Hovered, _button.State);

        // On the way to the other window, the mouse often leaves this one first.
        Pointer.Leave();
        Pointer.LoseFocus();
        World.Run(1);
        Assert.Equal(PressState.Normal, _button.State);
    }

    [Fact]
    public void A_list_in_a_locked_group_does_not_scroll()
    {
        _group.Interactable = false;
        World.Drag(OnButton, OnButton + new Vector2(0, 150));
        Pointer.Wheel(OnButton, -3);
        World.Run(1);
        Assert.Equal(0, _list.Offset);
    }

    [Fact]
    public void A_disabled_button_component_is_still_clicked()
    {
        _button.Enabled = false;
        World.Tap("Buy");
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void Only_the_last_of_several_movements_in_a_frame_looks_for_a_target()
    {
        Pointer.Move(OnButton);
        Pointer.Move(Vector2.Zero);
        World.Step();
        Assert.Equal(0, _button.Hovers);
    }

    [Fact]
    public void Only_a_movement_to_another_control_is_drawn_at_once()
    {
        Pointer.Move(OnButton);
        World.Step();
        Assert.True(Screen.IsDrawRequested);

        Pointer.Move(OnButton + Vector2.One);
        World.Step();
        Assert.False(Screen.IsDrawRequested);
    }

    private sealed class Listener : Button, IPointerExitHandler
    {
        public int Exits { get; private set; }

        public int Hovers { get; private set; }

        public override void OnHover(bool isOver)
        {
            Hovers++;
            base.OnHover(isOver);
        }

        public void OnPointerExit(PointerEvent pointer) => Exits++;
    }
}
