namespace Engine.Layouts;

/// <summary>Lays its children out from left to right. When the row is too narrow, children without a fixed width shrink.</summary>
public class Row : Line
{
    protected override float ContentWidth(List<GameObject> items)
    {
        var width = Gaps(items.Count);
        foreach (var item in items) width += item.PreferredWidth;
        return width;
    }

    protected override float ContentHeight(List<GameObject> items, float width)
    {
        Span<float> widths = stackalloc float[items.Count];
        FindWidths(items, widths, width);
        var height = 0f;
        for (var i = 0; i < items.Count; i++) height = MathF.Max(height, items[i].PreferredHeight(widths[i]));
        return height;
    }

    protected override void Arrange(List<GameObject> items, Vector2 room)
    {
        Span<float> widths = stackalloc float[items.Count];
        var left = Offset(Along, FindWidths(items, widths, room.X));
        for (var i = 0; i < items.Count; i++)
        {
            var height = HeightIn(items[i], widths[i], room.Y);
            Put(items[i], left, Offset(Across, room.Y - height), widths[i], height);
            left += widths[i] + Gap;
        }
    }

    private static float Shrinkable(GameObject item, float width) => item.Place.FixedWidth is null ? width - item.Place.MinSize.X : 0;

    private float FindWidths(List<GameObject> items, Span<float> widths, float room)
    {
        const float RoundingError = 0.01f;
        for (var i = 0; i < items.Count; i++) widths[i] = items[i].PreferredWidth;
        var spare = DistributeLength(items, widths, room, axis: 0);
        if (spare > -RoundingError) return spare;

        var shrinkable = 0f;
        for (var i = 0; i < items.Count; i++) shrinkable += Shrinkable(items[i], widths[i]);
        var share = Mathf.Clamp01(-spare / shrinkable);
        for (var i = 0; i < items.Count; i++) widths[i] -= Shrinkable(items[i], widths[i]) * share;
        return spare + shrinkable * share;
    }
}
