namespace Engine.Layouts;

/// <summary>
/// Lays its children out in rows of equal cells. A row is as high as its highest cell, unless <see cref="CellHeight"/> is set.
/// </summary>
public class Grid : LayoutGroup
{
    public int Columns { get; set => Change(ref field, Math.Max(1, value)); } = 2;

    public float Gap { get; set => Change(ref field, value); }

    /// <summary>The gap between rows, if it differs from <see cref="Gap"/>.</summary>
    public float? RowGap { get; set => Change(ref field, value); }

    public float? CellHeight { get; set => Change(ref field, value); }

    protected override float ContentWidth(List<GameObject> items) => (WidestOf(items) + Gap) * Columns - Gap;

    protected override float ContentHeight(List<GameObject> items, float width)
    {
        var height = 0f;
        for (var first = 0; first < items.Count; first += Columns)
        {
            if (first > 0) height += RowGap ?? Gap;
            height += RowHeight(items, first, WidthOfCell(width));
        }

        return height;
    }

    protected override void Arrange(List<GameObject> items, Vector2 room)
    {
        var width = WidthOfCell(room.X);
        var top = 0f;
        for (var first = 0; first < items.Count; first += Columns)
        {
            var count = Math.Min(Columns, items.Count - first);
            var height = RowHeight(items, first, width);
            for (var i = 0; i < count; i++) Put(items[first + i], (width + Gap) * i, top, width, height);
            top += height + (RowGap ?? Gap);
        }
    }

    private float WidthOfCell(float room) => (room + Gap) / Columns - Gap;

    private float RowHeight(List<GameObject> items, int first, float width)
    {
        if (CellHeight is { } height) return height;
        height = 0;
        for (var i = first; i < Math.Min(first + Columns, items.Count); i++) height = MathF.Max(height, items[i].PreferredHeight(width));
        return height;
    }
}
