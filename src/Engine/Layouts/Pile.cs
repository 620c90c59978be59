namespace Engine.Layouts;

/// <summary>
/// Centres its children on top of each other, and is as large as the largest. For alternatives of which one is active at a time.
/// </summary>
public class Pile : LayoutGroup
{
    protected override float ContentWidth(List<GameObject> items) => WidestOf(items);

    protected override float ContentHeight(List<GameObject> items, float width)
    {
        var height = 0f;
        foreach (var item in items) height = MathF.Max(height, item.PreferredHeight(WidthIn(item, width)));
        return height;
    }

    protected override void Arrange(List<GameObject> items, Vector2 room)
    {
        foreach (var item in items)
        {
            var width = WidthIn(item, room.X);
            var height = HeightIn(item, width, room.Y);
            Put(item, (room.X - width) / 2, (room.Y - height) / 2, width, height);
        }
    }
}
