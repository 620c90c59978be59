namespace Game.Tests.Ui;

public sealed class ViewPartsTests : IDisposable
{
    private readonly World _world = new();
    private readonly List<string> _logged = [];

    public ViewPartsTests() => Log.Received += entry => _logged.Add(entry.Message);

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_hub_keeps_a_change_behind_a_closed_gate_and_survives_failures()
    {
        var hub = new HubCollector();
        var isOpen = false;
        var runs = 0;
        hub.AddGate(() => throw new InvalidOperationException());
        hub.AddGate(() => isOpen);
        hub.AddReaction(() => throw new InvalidOperationException());
        hub.AddReaction(hub.SetDirty);
        hub.AddReaction(() => runs++);
        hub.ManagedUpdate();
        Assert.Equal(0, runs);

        isOpen = true;
        hub.ManagedUpdate();
        hub.ManagedUpdate();
        Assert.Equal(1, runs);
    }

    [Theory]
    [InlineData(true, true, 2)]
    [InlineData(true, false, 1)]
    [InlineData(false, true, 2)]
    [InlineData(false, false, 1)]
    public void A_subscription_runs_at_once_only_when_asked_to(bool isProperty, bool andInvoke, int expectedRuns)
    {
        var property = new ReactiveProperty<int>();
        var subject = new Subject<int>();
        var part = new ProbePart();
        var runs = 0;
        part.Subscribe(isProperty ? property : (Observable<int>)subject, () => runs++, andInvoke);
        property.Value = 1;
        subject.OnNext(1);
        part.ClearCollectors();
        property.Value = 2;
        subject.OnNext(2);
        Assert.Equal(expectedRuns, runs);
    }

    [Fact]
    public void Filling_from_inside_a_fill_and_binding_over_and_over_are_reported()
    {
        BindingAudit.SwitchOn();
        var part = new ProbePart();
        var source = new Subject<int>();
        part.OnFill = part.Fill;
        part.Fill(new ViewContext(null));
        for (var i = 0; i < 4; i++) part.LateUpdateBind(source);
        Assert.Equal(
            ["Recursive FillInternal in ProbePart. Remove base.Fill();", "Got 3 Bidings"],
            _logged.Select(line => line.Split(" (")[0]));
    }

    [Fact]
    public void A_list_cycles_its_templates_and_reuses_only_living_spares_in_their_order()
    {
        var list = _world.Canvas.AddChild(new CellList<ProbePart>(() => new() { Name = "odd" }, () => new() { Name = "even" }));
        Assert.Equal("even", list.GetOrCreate(3)!.Name);
        var cells = list.Instances.ToArray();
        list.SetInstancesCount(0);
        cells[1].GameObject.Destroy();
        list.SetInstancesCount(4);

        Assert.Equal([cells[0], cells[2], cells[3]], list.Instances.Take(3));
        Assert.DoesNotContain(list[3], cells);
        Assert.Null(list[4]);
        Assert.Equal(list.Instances, list.GameObject.GetAllInChildren<ProbePart>());
    }

    [Fact]
    public void A_rebound_grid_keeps_its_cells_in_place_and_a_fixed_list_drops_extra_items()
    {
        var grid = _world.Canvas.AddChild(new GridView(() => new GameObject()));
        grid.Bind("abcd", (letter, cell) =>
        {
            cell.Name = $"{letter}";
            cell.Scale = Vector2.Zero;
        });
        grid.Bind("ab", (_, _) => { });
        grid.Bind("abcd", (letter, cell) =>
        {
            Assert.Equal($"{letter}", cell.Name);
            Assert.Equal(Vector2.One, cell.Scale);
        });
        Assert.Equal(4, grid.GameObject.Children.Count);

        var list = new FlexibleObjectList { Children = [new(), new()] };
        list.Bind(["a", "b", "c"], (name, element) => element.Name = name);
        list.Bind(["x"], (name, element) => element.Name = name);
        Assert.Equal([("x", true), ("b", false)], list.Elements.Select(element => (element.Name, element.Active)));
    }

    [Fact]
    public void An_accordion_opens_to_the_height_of_its_rows_and_takes_no_taps_while_closing()
    {
        var row = new Button { Place = Place.Sized(height: 900) };
        var foldout = new AccordionFoldout { Children = [row], IsVisible = true };
        _world.Canvas.AddChild(new GameObject { Components = [new Column()], Children = [foldout] });
        _world.Run(0.2);
        Assert.Equal(900, foldout.GameObject.Height);
        Assert.True(_world.CanReach(row));

        foldout.IsVisible = false;
        Assert.False(_world.CanReach(row));
        _world.Run(0.2);
        Assert.Equal(0, foldout.GameObject.Height);
    }

    [Fact]
    public void A_note_moves_and_fades_together_and_is_deactivated_when_hidden()
    {
        var note = _world.Canvas.AddChild(new AppearHideFromTarget(new GameObject { Position = new(0, 800) }, new GameObject()));
        note.SetVisibleImmediately(true);
        note.SetTarget(false);
        _world.Run(0.5);
        Assert.Equal(400, note.GameObject.Position.Y, tolerance: 1);
        Assert.Equal(0.5, note.Alpha, tolerance: 0.01);
        _world.Run(0.6);
        Assert.True(note.AnimationDone);
        Assert.False(note.Active);
    }

    [Fact]
    public void Opening_animations_that_are_restarted_midway_still_end_in_place()
    {
        var slide = new ElementPositionAppearAnimation();
        var rows = new RowsAppearAnimation();
        var row = new GameObject();
        var panel = _world.Canvas.AddChild(new GameObject { Position = new(10, 20), Components = [slide, rows], Children = [row] });
        for (var i = 0; i < 2; i++)
        {
            slide.Play();
            rows.Play();
            _world.Run(0.1);
            Assert.True(panel.Position.Y > 1000);
            Assert.True(row.Position.X < 0);
        }

        _world.Run(1);
        Assert.Equal(new Vector2(10, 20), panel.Position);
        Assert.Equal(Vector2.Zero, row.Position);
        Assert.Equal(1, Group.AlphaOf(row));
    }

    [Theory]
    [InlineData(BlurRevealAnimation.AnimationType.Appear, 0, 1)]
    [InlineData(BlurRevealAnimation.AnimationType.Disappear, 1, 0)]
    public void A_blur_reveal_switches_its_content_only_behind_the_picture(
        BlurRevealAnimation.AnimationType type, float before, float after)
    {
        _world.Canvas.Add(new ScreenBlurController());
        var content = new Group();
        var reveal = _world.Canvas.AddChild(new BlurRevealAnimation(content, type));
        reveal.Play();
        Assert.Equal(before, content.Alpha);
        _world.RunUntil(() => content.Alpha == after);
        Assert.True(Group.AlphaOf(reveal) > 0.9f);
        _world.Run(1);
        Assert.Equal(0, Group.AlphaOf(reveal));
        Assert.Equal(after == 1, content.Interactable);
    }
}
