namespace Game.Ui.Controls.Rows;

/// <summary>A scrolling column or grid of its children. It fills the remaining space of a row or column.</summary>
public class ScrollList : ScrollView
{
    public ScrollList(int columns = 1, float gap = Space.M)
    {
        Items = columns > 1 ? new Grid { Columns = columns, Gap = gap } : new Column { Gap = gap };
        Items.Name = "Items";
        Items.Place = Place.Top();
        Items.Padding = (0, Space.XS, 0, Space.L);
        Content = Items;
    }

    public LayoutGroup Items { get; }

    protected override GameObject Body => Items;

    // The negative padding keeps rims, badges and shadows at the sides visible.
    protected override GameObject Layout() => new("List")
    {
        Place = Place.Grow(),
        Components = [new Mask { Padding = (-Space.L, 0) }],
        Children = [Items],
    };
}
