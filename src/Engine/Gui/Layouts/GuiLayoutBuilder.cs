namespace Engine.Gui.Layouts;

/// <summary>Collects what is called between Begin and End into the rows and columns of a container.</summary>
internal sealed class GuiLayoutBuilder
{
    private readonly List<GuiLayoutNode> _pool = [];
    private readonly List<GuiLayoutNode> _openGroups = [];
    private int _usedCount;

    /// <summary>The column outside all groups.</summary>
    public GuiLayoutNode Root { get; } = new();

    private GuiLayoutNode InnermostGroup => _openGroups[^1];

    public void Clear()
    {
        _usedCount = 0;
        _openGroups.Clear();
        _openGroups.Add(Root);
        Root.Reset(GuiNodeKind.Column);
    }

    public void Add(GuiLayoutNode node) => InnermostGroup.Children.Add(node);

    /// <summary>Adds room along the innermost group.</summary>
    public void AddSpace(float length)
    {
        var isRow = InnermostGroup.Kind == GuiNodeKind.Row;
        AddNew(GuiNodeKind.Space, isRow ? new GuiSizeOptions { Width = length } : new GuiSizeOptions { Height = length });
    }

    public void AddFlexibleSpace() => AddNew(GuiNodeKind.FlexibleSpace, default);

    public void BeginGroup(GuiNodeKind kind, GuiSizeOptions options) => _openGroups.Add(AddNew(kind, options));

    /// <summary>Ends the innermost group of this kind and all groups inside it. Without one, nothing happens.</summary>
    public void EndGroup(GuiNodeKind kind)
    {
        var index = _openGroups.Count - 1;
        while (index > 0 && _openGroups[index].Kind != kind) index--;
        if (index > 0) _openGroups.RemoveRange(index, _openGroups.Count - index);
    }

    private GuiLayoutNode AddNew(GuiNodeKind kind, GuiSizeOptions options)
    {
        if (_usedCount == _pool.Count) _pool.Add(new GuiLayoutNode());
        var node = _pool[_usedCount];
        _usedCount++;
        node.Reset(kind, options);
        Add(node);
        return node;
    }
}
