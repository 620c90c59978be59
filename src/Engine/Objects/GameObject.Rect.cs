namespace Engine.Objects;

// Local coordinates are relative to the pivot, canvas coordinates to the canvas's bottom left corner. Both are calculated on demand.
public sealed partial class GameObject
{
    private Place _place = Place.Fill;
    private Vector2 _size;
    private Vector2 _localPosition;
    private Matrix3x2 _localToCanvas;
    private bool _isRectKnown;

    /// <summary>The object's position and size in its parent. By default it fills the parent.</summary>
    public Place Place
    {
        get => _place;
        set
        {
            if (_place == value) return;
            var onlyMoved = _place with { Position = value.Position } == value;
            _place = value;
            InvalidateRect();
            if (onlyMoved) return;
            if (value.IsFloating) _slot = null;
            InvalidateLayout();
            Parent?.InvalidateLayout();
        }
    }

    /// <summary>
    /// The pivot's distance from its anchor or, in a row, column or grid, from the position that the layout has assigned.
    /// </summary>
    public Vector2 Position
    {
        get => _place.Position;
        set => Place = _place with { Position = value };
    }

    /// <summary>The real size, before scaling.</summary>
    public Vector2 Size
    {
        get => Resolved()._size;
        set => Place = _place with { Size = value - (Parent?.Size ?? default) * _place.AnchorSpan };
    }

    public float Width
    {
        get => Size.X;
        set => Place = _place with { Size = _place.Size with { X = value - (Parent?.Width ?? 0) * _place.AnchorSpan.X } };
    }

    public float Height
    {
        get => Size.Y;
        set => Place = _place with { Size = _place.Size with { Y = value - (Parent?.Height ?? 0) * _place.AnchorSpan.Y } };
    }

    /// <summary>Scales around the pivot; a negative factor mirrors.</summary>
    public Vector2 Scale
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            InvalidateRect();
        }
    } = Vector2.One;

    /// <summary>Degrees counter-clockwise around the pivot.</summary>
    public float Rotation
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            InvalidateRect();
        }
    }

    /// <summary>The object's rectangle in local coordinates.</summary>
    public Rect Rect => new(-_place.Pivot * Size, Size);

    /// <summary>The pivot in the parent's local coordinates.</summary>
    public Vector2 LocalPosition
    {
        get => Resolved()._localPosition;
        set => Position += value - LocalPosition;
    }

    /// <summary>The pivot in canvas coordinates.</summary>
    public Vector2 CanvasPosition
    {
        get => LocalToCanvas.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    /// <summary>The object's axis-aligned bounding box on the canvas.</summary>
    public Rect CanvasRect => Rect.Transform(LocalToCanvas);

    public Matrix3x2 LocalToCanvas => Resolved()._localToCanvas;

    public Vector2 ToCanvas(Vector2 localPoint) => Vector2.Transform(localPoint, LocalToCanvas);

    /// <summary>For an object that is scaled to zero, every point maps to the pivot.</summary>
    public Vector2 ToLocal(Vector2 canvasPoint) =>
        Matrix3x2.Invert(LocalToCanvas, out var inverse) ? Vector2.Transform(canvasPoint, inverse) : Vector2.Zero;

    private GameObject Resolved()
    {
        if (_isRectKnown) return this;
        var area = Parent?.Rect ?? default;
        if (_slot is { } slot)
        {
            _size = slot.Size;
            _localPosition = new Vector2(area.Left, area.Top) + slot.Min + slot.Size * _place.Pivot + _place.Position;
        }
        else
        {
            _size = area.Size * _place.AnchorSpan + _place.Size;
            if (float.IsNaN(_size.X)) _size.X = PreferredWidth;
            if (float.IsNaN(_size.Y)) _size.Y = PreferredHeight(_size.X);
            _localPosition = area.Min + area.Size * (_place.AnchorMin + _place.AnchorSpan * _place.Pivot) + _place.Position;
        }

        var own = Matrix3x2.CreateScale(Scale);
        if (Rotation != 0) own *= Matrix3x2.CreateRotation(float.DegreesToRadians(Rotation));
        own.Translation = _localPosition;
        _localToCanvas = Parent is null ? own : own * Parent.LocalToCanvas;
        _isRectKnown = true;
        return this;
    }

    private void InvalidateRect()
    {
        if (!_isRectKnown) return;
        _isRectKnown = false;
        foreach (var child in _children) child.InvalidateRect();
    }

    private void KeepPlaceOnScreen(GameObject parent)
    {
        if (!Matrix3x2.Invert(parent.LocalToCanvas, out var toParent)) return;
        var own = LocalToCanvas * toParent;
        var width = new Vector2(own.M11, own.M12).Length() * MathF.CopySign(1, Scale.X);
        Place = Place.Centre(Width, Height) with
        {
            Pivot = _place.Pivot,
            Position = own.Translation - parent.Rect.Centre,
            IsFloating = true,
        };
        if (width == 0) return;
        Scale = new Vector2(width, own.GetDeterminant() / width);
        Rotation = float.RadiansToDegrees(MathF.Atan2(own.M12 / width, own.M11 / width));
    }
}
