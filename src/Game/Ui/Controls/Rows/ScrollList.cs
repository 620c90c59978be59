namespace Game.Ui.Controls.Rows;

/// <summary>A column, or a grid, of its children that scrolls. It takes the room that its neighbours leave.</summary>
public class ScrollList : ScrollView
{
    public ScrollList(int columns = 1, float gap = Space.M)
    {
        Items = columns > 1 ? new Grid { Columns = columns, Gap = gap } : new Column { Gap = gap };
        (Items.Name, Items.Place, Items.Padding) = ("Items", Place.Top(), (0, Space.XS, 0, Space.L));
        Content = Items;
    }

    public LayoutGroup Items { get; }

    protected override GameObject Body => Items;

    // The mask leaves room at the sides for rims, badges and shadows.
    protected override GameObject Layout() => new("List")
    {
        Place = Place.Grow(),
        Components = [new Mask { Padding = (-Space.L, 0) }],
        Children = [Items],
    };
}
