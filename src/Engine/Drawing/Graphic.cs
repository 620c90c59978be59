namespace Engine.Drawing;

/// <summary>The base of everything that is drawn. The mesh is rebuilt only when the graphic, its size or the screen changes.</summary>
public abstract class Graphic : Component, IPointerTarget
{
    private Mesh? _mesh;
    private (Rect Rect, float PixelsPerUnit)? _builtFor;

    /// <summary>A tint for all of the graphic. A change does not rebuild the mesh.</summary>
    public virtual Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>False by default, because controls catch the pointer themselves, and decoration should not.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>Whether the masks of its parents clip the drawing.</summary>
    public bool Maskable { get; set; } = true;

    /// <summary>Null for the default shader.</summary>
    public Material? Material { get; set => Change(ref field, value); }

    /// <summary>Shader values for this graphic alone. They replace those of its material, which other graphics may share.</summary>
    public ShaderValues? PropertyBlock { get; set; }

    /// <summary>The mesh, rebuilt if necessary.</summary>
    public Mesh Mesh => MeshFor(Screen.PixelsPerUnit);

    internal SteadyTransform SteadyTransform { get => field ??= new SteadyTransform(); init; }

    /// <summary>The factor for the colours of the mesh.</summary>
    protected internal virtual Color Tint => Color;

    /// <summary>Whether the pivot is rounded to a whole pixel while the graphic is neither rotated nor scaled. Text needs that.</summary>
    protected internal virtual bool SnapsToPixels => false;

    public bool Catches(Vector2 localPoint) => CatchesPointer && GameObject.Rect.Contains(localPoint);

    /// <summary>Makes the mesh be rebuilt before it is drawn again.</summary>
    public void MarkDirty() => _builtFor = null;

    public Tween FadeTo(float alpha, float seconds) => Tween.To(this, () => Alpha, value => Alpha = value, alpha, seconds);

    internal Mesh MeshFor(float pixelsPerUnit)
    {
        var wanted = (GameObject.Rect, pixelsPerUnit);
        if (_mesh is not null && _builtFor == wanted) return _mesh;
        _builtFor = wanted;
        _mesh ??= new Mesh();
        _mesh.Clear();
        if (!Log.Guard(this, static self => self.Build(self._mesh!, self.GameObject.Rect), this)) _mesh.Clear();
        return _mesh;
    }

    internal Matrix3x2 Steady(in Matrix3x2 toPixels) => SteadyTransform.Update(toPixels, _mesh?.Bounds ?? GameObject.Rect);

    /// <summary>Frees the mesh. It is rebuilt when the graphic is drawn again.</summary>
    internal void ReleaseMesh() => _mesh = null;

    /// <summary>Adds the graphic to the empty mesh.</summary>
    protected abstract void Build(Mesh mesh, Rect rect);

    /// <summary>For setters of properties that the mesh depends on.</summary>
    /// <returns>Whether the value has changed.</returns>
    protected bool Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value)) return false;
        stored = value;
        MarkDirty();
        return true;
    }
}
