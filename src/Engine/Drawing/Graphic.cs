namespace Engine.Drawing;

/// <summary>Something drawn in its object's rectangle. Its mesh is kept until the graphic, its size or the screen changes.</summary>
public abstract class Graphic : Component, IPointerTarget
{
    private Mesh? _mesh;
    private (Rect Rect, float PixelsPerUnit)? _builtFor;

    /// <summary>Multiplies all that is drawn. Changing it costs no new mesh.</summary>
    public virtual Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>Off unless asked for: controls catch the pointer by themselves, and decoration should not.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>Null draws it plainly.</summary>
    public Material? Material { get; set => Change(ref field, value); }

    /// <summary>What it draws, up to date.</summary>
    public Mesh Mesh => MeshFor(Screen.PixelsPerUnit);

    /// <summary>The factor for the mesh's colours.</summary>
    protected internal virtual Color Tint => Color;

    /// <summary>Whether its pivot is moved onto a whole pixel while it is neither turned nor scaled, as text needs.</summary>
    protected internal virtual bool SnapsToPixels => false;

    public virtual bool Catches(Vector2 localPoint) => CatchesPointer && GameObject.Rect.Contains(localPoint);

    /// <summary>Has the mesh built anew before it is next drawn.</summary>
    public void MarkDirty() => _builtFor = null;

    public Tween FadeTo(float alpha, float seconds) => Tween.To(this, () => Alpha, value => Alpha = value, alpha, seconds);

    internal Mesh MeshFor(float pixelsPerUnit)
    {
        var wanted = (GameObject.Rect, pixelsPerUnit);
        if (_mesh is not null && _builtFor == wanted) return _mesh;
        (_builtFor, _mesh) = (wanted, _mesh ?? new Mesh());
        _mesh.Clear();
        if (!Log.Guard(this, static self => self.Build(self._mesh!, self.GameObject.Rect), this)) _mesh.Clear();
        return _mesh;
    }

    /// <summary>Gives up the mesh's memory until it is next drawn.</summary>
    internal void ForgetMesh() => _mesh = null;

    /// <summary>Fills the empty mesh.</summary>
    protected abstract void Build(Mesh mesh, Rect rect);

    /// <summary>For setters of what the mesh is built from.</summary>
    /// <returns>Whether the value is a new one.</returns>
    protected bool Change<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value)) return false;
        stored = value;
        MarkDirty();
        return true;
    }
}
