namespace Engine.Tests.Objects;

public sealed class LifeCycleTests : WorldTest
{
    private readonly List<string> _calls = [];

    private string Calls
    {
        get
        {
            var calls = string.Join(' ', _calls);
            _calls.Clear();
            return calls;
        }
    }

    [Fact]
    public void Components_are_called_in_order_and_parents_first()
    {
        var child = new Recorder("b", _calls);
        var parent = new Recorder("a", _calls) { Children = [child] }.GameObject;
        Assert.Equal("", Calls);

        Show(parent);
        World.Step();
        Assert.Equal("a.created a.enabled b.created b.enabled a.started b.started a.update b.update a.late b.late", Calls);

        child.Enabled = false;
        parent.Destroy();
        Assert.False(child.IsMissing());
        World.Step();
        Assert.Equal("b.disabled a.update a.late a.disabled a.destroyed b.destroyed", Calls);
        Assert.True(((IDestroyable)child).IsMissing());
    }

    [Fact]
    public void A_failing_component_neither_stops_the_frame_nor_floods_the_log()
    {
        Show(new Failing { Name = "Culprit" });
        Show(new Recorder("a", _calls));
        World.Run(1.5);
        Assert.Equal(90, _calls.Count(call => call == "a.update"));
        Assert.Equal(2, Errors.Count);
        Assert.Contains("Canvas/Culprit", Errors[0]);
    }

    [Fact]
    public void While_away_nothing_runs_and_quitting_notifies_once()
    {
        Show(new Recorder("a", _calls));
        _ = Calls;
        World.SetAway(true);
        World.Run(1);
        World.Quit();
        Assert.Equal("a.focus:False@09:00 a.pause:True a.quit", Calls);
    }

    [Fact]
    public void After_a_sleep_of_the_computer_the_time_away_begins_at_the_last_frame()
    {
        Show(new Recorder("a", _calls));
        World.Step();
        _ = Calls;
        World.PassTime(TimeSpan.FromHours(2));
        World.Step();
        Assert.StartsWith("a.focus:False@09:00 a.pause:True a.pause:False a.focus:True@11:00 a.update", Calls);
    }

    [Fact]
    public void Reparenting_can_keep_the_place_on_screen()
    {
        var item = new GameObject { Place = Place.Sized(height: 100) };
        Show(new GameObject
        {
            Place = Place.Centre(400, 600),
            Scale = new(-2, 2),
            Rotation = 30,
            Components = [new Column()],
            Children = [item],
        });
        World.Step();
        var corner = item.ToCanvas(item.Rect.Max);

        item.SetParent(Show(new GameObject { Place = Place.TopLeft(10, 20, 50, 50), Scale = new(0.5f) }), keepPlaceOnScreen: true);
        Assert.InRange(Vector2.Distance(corner, item.ToCanvas(item.Rect.Max)), 0, 0.01f);
    }

    private sealed class Failing : Component
    {
        protected internal override void Update() => throw new InvalidOperationException("broken");
    }

    private sealed class Recorder(string name, List<string> calls) : Component
    {
        protected override void OnCreated() => calls.Add($"{name}.created");
        protected override void OnEnabled() => calls.Add($"{name}.enabled");
        protected internal override void OnStarted() => calls.Add($"{name}.started");
        protected internal override void Update() => calls.Add($"{name}.update");
        protected internal override void LateUpdate() => calls.Add($"{name}.late");
        protected override void OnDisabled() => calls.Add($"{name}.disabled");
        protected override void OnDestroyed() => calls.Add($"{name}.destroyed");
        protected internal override void OnFocus(bool hasFocus) => calls.Add($"{name}.focus:{hasFocus}@{Clock.UtcNow:HH\\:mm}");
        protected internal override void OnPause(bool isPaused) => calls.Add($"{name}.pause:{isPaused}");
        protected internal override void OnQuit() => calls.Add($"{name}.quit");
    }
}
