namespace Engine.Layouts;

/// <summary>Lays its children out from top to bottom.</summary>
public class Column : Line
{
    protected override float ContentWidth(List<GameObject> items) => WidestOf(items);

    protected override float ContentHeight(List<GameObject> items, float width)
    {
        var height = Gaps(items.Count);
        foreach (var item in items) height += item.PreferredHeight(WidthIn(item, width));
        return height;
    }

    protected override void Arrange(List<GameObject> items, Vector2 room)
    {
        Span<float> heights = stackalloc float[items.Count];
        for (var i = 0; i < items.Count; i++) heights[i] = items[i].PreferredHeight(WidthIn(items[i], room.X));
        var top = Offset(Along, DistributeLength(items, heights, room.Y, axis: 1));
        for (var i = 0; i < items.Count; i++)
        {
            var width = WidthIn(items[i], room.X);
            Put(items[i], Offset(Across, room.X - width), top, width, heights[i]);
            top += heights[i] + Gap;
        }
    }
}
