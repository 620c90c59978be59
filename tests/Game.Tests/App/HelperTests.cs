namespace Game.Tests.App;

public sealed class HelperTests : IDisposable
{
    private readonly World _world = new();

    private enum Tools { None = 0, Saw = 1, Axe = 2, Nail = 4 }

    public void Dispose() => _world.Dispose();

    [Fact]
    public void Texts_that_cannot_be_read_give_the_fallback()
    {
        Assert.Equal((7, 5, 5), ("7".AsInt(5), "abc".AsInt(5), "".AsInt(5)));
        Assert.Equal((1234.5, 5), ("1,234.5".AsDouble(5), "abc".AsDouble(5)));
        Assert.Equal([true, true, false, true, true], new[] { "TRUE", "1", "0", "", "yes" }.Select(text => text.AsBool(true)));
    }

    [Fact]
    public void The_hash_of_a_text_is_the_published_one() =>
        Assert.Equal(0x519E91F5u, "The quick brown fox jumps over the lazy dog".ToJenkins());

    [Fact]
    public void Flags_are_contained_when_all_their_bits_are_set()
    {
        const Tools SawAndNail = Tools.Saw | Tools.Nail;

        Assert.Equal([Tools.None, Tools.Saw, Tools.Nail], SawAndNail.GetAllSelectedItems());
        Assert.False(Tools.Nail.Contains(SawAndNail));
        Assert.True(SawAndNail.Contains(Tools.Nail));
    }

    [Theory]
    [InlineData(10, 0, 1, 5, 2)]
    [InlineData(10, 0, -1, 5, -2)]
    [InlineData(0, 10, 1, 2, 5)]
    public void A_control_point_lies_beside_the_line(float x, float y, int side, float controlX, float controlY) => Assert.Equal(
        new Vector2(controlX, controlY), Utils.ControlPoint(Vector2.Zero, new(x, y), linearFactor: 0.5f, orthoFactor: 0.2f, side));

    [Fact]
    public void A_timer_flickers_only_near_its_end()
    {
        Assert.Equal(1, DateTimeUtils.GetFlickerForTimer(timeLeft: 11, flickerStart: 10));
        Assert.Equal(0.5f, DateTimeUtils.GetFlickerForTimer(timeLeft: 0, flickerStart: 10));

        var seen = new List<float>();
        for (var left = 1f; left > 0.8f; left -= 0.02f)
        {
            seen.Add(DateTimeUtils.GetFlickerForTimer(left, flickerStart: 10));
            _world.Step();
        }

        Assert.InRange(seen.Min(), 0, 0.2f);
        Assert.Equal(1, seen.Max());
    }

    [Fact]
    public void Animated_values_reach_their_object()
    {
        var target = new GameObject();
        var picture = new Image();
        var group = new Group();
        target.Add(picture).Add(group);
        var calls = 0;
        void Count() => calls++;

        target.UpdateZRotation(Count)(30, target);
        target.UpdateScaleFunctor(Count)(new(2, 3, 4), target);
        target.UpdatePositionFunctor(Count)(new(5, 6), target);
        picture.UpdateColorFunctor(Count)(Color.Black, target);
        group.UpdateAlphaFunctor(Count)(0.5f, target);
        Assert.Equal((30, new(2, 3), new(5, 6)), (target.Rotation, target.Scale, target.Position));
        Assert.Equal((Color.Black, 0.5f, 5), (picture.Color, group.Alpha, calls));

        target.UpdateZRotationTimed()(40, target, 1);
        target.UpdateScaleTimedFunctor()(Vector3.One, target, 1);
        target.UpdatePositionTimedFunctor()(Vector2.One, target, 1);
        picture.UpdateColorTimedFunctor()(Color.White, target, 1);
        group.UpdateAlphaTimedFunctor()(1, target, 1);
        Assert.Equal((40, Vector2.One, Vector2.One), (target.Rotation, target.Scale, target.Position));
        Assert.Equal((Color.White, 1), (picture.Color, group.Alpha));
    }

    [Fact]
    public void A_new_listener_replaces_the_others()
    {
        var calls = new List<string>();
        var button = new Button();
        var toggle = new Toggle();
        var trigger = new EventTrigger();
        _world.Canvas.AddChild(new GameObject("Buy") { Place = Place.Centre(200, 200), Components = [button, new HitArea(), trigger] });

        button.SetListener(() => calls.Add("old"));
        button.SetListener(() => calls.Add("click"));
        toggle.SetListener(_ => calls.Add("old"));
        toggle.SetListener(isOn => calls.Add($"{isOn}"));
        trigger.SetPointerListeners(onDown: () => calls.Add("old"));
        trigger.SetPointerListeners(onUp: () => calls.Add("up"));
        _world.Tap("Buy");
        toggle.IsOn = true;

        Assert.Equal(["True", "click", "up"], calls.Order(StringComparer.Ordinal));
    }

    [Fact]
    public void A_singleton_is_found_again_after_it_was_replaced()
    {
        Assert.Null(Lamp.Instance);
        var first = _world.Canvas.AddChild(new Lamp());
        Assert.Same(first, Lamp.Instance);

        first.GameObject.Destroy();
        var second = _world.Canvas.AddChild(new Lamp());
        _world.Step();

        Assert.Same(second, Lamp.Instance);
    }

    [Fact]
    public void A_routine_waits_for_a_tween_and_a_disposed_collection_stops_it()
    {
        var value = 0f;
        var tween = Tween.To(null, () => value, changed => value = changed, 10, seconds: 1).Eased(Ease.Linear);
        var collector = new CompositeDisposable();
        tween.AddTCollector(collector);
        var waiting = Coro.Run(tween.WaitEnd());

        _world.Run(0.5);
        Assert.False(waiting.Completed.CurrentValue);
        collector.Dispose();
        _world.Run(1);

        Assert.True(waiting.Completed.CurrentValue);
        Assert.Equal(5, value, 0.2f);
    }

    private sealed class Lamp : Core.utils.Singleton<Lamp>;
}
