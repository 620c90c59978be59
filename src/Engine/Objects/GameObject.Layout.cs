namespace Engine.Objects;

public sealed partial class GameObject
{
    // OnResized may change the layout again, so the layout is repeated in the same frame, at most this often.
    private const int MaxLayoutPasses = 4;

    /// <summary>The rectangle that the parent's layout group has assigned, relative to the parent's top left corner.</summary>
    private Rect? _slot;
    private bool _needsLayout = true;
    private Vector2 _laidOutSize = new(float.NaN);
    private float? _contentWidth;
    private (float Width, float Height)? _contentHeight;

    /// <summary>The width that the place fixes, or else the one that the content asks for.</summary>
    public float PreferredWidth
    {
        get
        {
            if (_place.FixedWidth is { } width) return width;
            _contentWidth ??= Content?.PreferredWidth ?? 0;
            return MathF.Max(_place.MinSize.X, _contentWidth.Value);
        }
    }

    private ILayoutContent? Content => Get<LayoutGroup>() ?? Get<ILayoutContent>();

    /// <summary>The height that the place fixes, or else the one that the content asks for at that width.</summary>
    public float PreferredHeight(float width)
    {
        if (_place.FixedHeight is { } height) return height;
        if (_contentHeight?.Width != width) _contentHeight = (width, Content?.PreferredHeight(width) ?? 0);
        return MathF.Max(_place.MinSize.Y, _contentHeight.Value.Height);
    }

    /// <summary>Content calls this when the size that it asks for may have changed.</summary>
    public void InvalidateLayout()
    {
        var sizeMayChange = true;
        for (var node = this; node is not null; node = node.Parent)
        {
            node._needsLayout = true;
            if (!sizeMayChange) continue;
            node._contentWidth = null;
            node._contentHeight = null;
            if (node._slot is null && node._place.FitsContent) node.InvalidateRect();
            sizeMayChange = node._place.FixedWidth is null || node._place.FixedHeight is null;
        }
    }

    /// <summary>Updates the layout of this object and its ancestors now, instead of waiting for the layout pass.</summary>
    public void LayOutNow()
    {
        Parent?.LayOutNow();
        for (var pass = 0; pass < MaxLayoutPasses && (_needsLayout || _laidOutSize != Size); pass++) LayOut();
    }

    internal void PutInSlot(Rect slot)
    {
        if (_slot == slot) return;
        _slot = slot;
        InvalidateRect();
    }

    private void LayOut()
    {
        var isResized = _laidOutSize != Size;
        if (!_needsLayout && !isResized) return;
        _needsLayout = false;
        _laidOutSize = Size;
        Get<LayoutGroup>()?.Arrange();
        if (isResized) NotifyResized();
        for (var i = 0; i < _children.Count; i++)
        {
            if (_children[i].Active) _children[i].LayOut();
        }
    }

    private void NotifyResized()
    {
        for (var i = 0; i < _components.Count; i++)
        {
            Log.Guard(_components[i], static component => component.OnResized(), _components[i]);
        }
    }
}
