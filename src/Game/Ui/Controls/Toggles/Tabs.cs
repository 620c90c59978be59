namespace Game.Ui.Controls.Toggles;

/// <summary>A row of tabs above a page. Its children form a column on the page.</summary>
public sealed class Tabs : ToggleGroupReactive
{
    private readonly Box _page = new(Fills.Popup);
    private readonly ReactiveProperty<int> _selected = new();

    /// <summary>Opens the first tab.</summary>
    public Tabs(params IReadOnlyList<Tab> tabs) : base(tabs)
    {
        Page = new Column { Name = "Page", Place = Place.Grow(), Padding = Space.M, Gap = Space.M, Components = [_page] };
        Selected = 0;
    }

    public Column Page { get; }

    /// <summary>The index of the open tab.</summary>
    public int Selected { get => _selected.Value; set => Toggles[value].Change(true); }

    /// <summary>The index of the open tab as a reactive value.</summary>
    public ReadOnlyReactiveProperty<int> Selection => _selected;

    protected override GameObject Body => Page;

    public override void SetCurrent(ToggleReactiveBase toggle)
    {
        base.SetCurrent(toggle);
        var index = Toggles.Index().First(entry => entry.Item == toggle).Index;
        _page.Corners = new Corners(index == 0 ? 0 : Radius.Card, index == Toggles.Count - 1 ? 0 : Radius.Card, Radius.Card, Radius.Card);
        _selected.Value = index;
        Pointer.NoteChoice(Page.GameObject);
    }

    protected override GameObject Layout() => new("Tabs")
    {
        Place = Place.Grow(),
        Components = [new Column()],
        Children =
        [
            new Row { Place = Place.Sized(height: Tab.Height), Gap = Space.XS, Children = [.. Toggles] },
            Page,
        ],
    };
}
