namespace Engine.Layouts;

/// <summary>Alignment along an axis. Start is the left or the top.</summary>
public enum Align { Start, Centre, End }

/// <summary>Arranges its object's active children, except floating ones, and computes the size that they need.</summary>
public abstract class LayoutGroup : Component, ILayoutContent
{
    private readonly List<GameObject> _items = [];

    public Insets Padding { get; set => Change(ref field, value); }

    public float PreferredWidth => ContentWidth(Items()) + Padding.Horizontal;

    public float PreferredHeight(float width) => ContentHeight(Items(), width - Padding.Horizontal) + Padding.Vertical;

    internal void Arrange() => Arrange(Items(), GameObject.Size - new Vector2(Padding.Horizontal, Padding.Vertical));

    protected abstract float ContentWidth(List<GameObject> items);

    protected abstract float ContentHeight(List<GameObject> items, float width);

    protected abstract void Arrange(List<GameObject> items, Vector2 room);

    protected static float Offset(Align align, float spare) => spare * (int)align / 2;

    protected static float WidestOf(List<GameObject> items)
    {
        var widest = 0f;
        foreach (var item in items) widest = MathF.Max(widest, item.PreferredWidth);
        return widest;
    }

    /// <summary>The width of an item that can use all of the available width.</summary>
    protected static float WidthIn(GameObject item, float room) =>
        item.Place.AnchorSpan.X > 0 ? room : item.Place.FixedWidth ?? MathF.Min(item.PreferredWidth, room);

    protected static float HeightIn(GameObject item, float width, float room) =>
        item.Place.AnchorSpan.Y > 0 ? room : item.PreferredHeight(width);

    /// <summary>Positions an item relative to the top left corner of the area inside the padding.</summary>
    protected void Put(GameObject item, float left, float top, float width, float height) =>
        item.PutInSlot(new Rect(Padding.Left + left, -(Padding.Top + top + height), width, height));

    protected void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value)) return;
        setting = value;
        if (HasOwner) GameObject.InvalidateLayout();
    }

    private List<GameObject> Items()
    {
        _items.Clear();
        var children = GameObject.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is { Active: true, Place.IsFloating: false }) _items.Add(children[i]);
        }

        return _items;
    }
}
