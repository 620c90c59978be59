namespace Game.Ui.Controls.Surfaces;

/// <summary>A thing on the sunny ground of what is for sale; or, while it is locked, its silhouette and a lock.</summary>
public sealed class PictureTile : Component
{
    private readonly Box _ground = new(Fills.Picture, Radius.Picture);
    private readonly Halo _halo = new(discs: 2, opacity: 0.34f);
    private readonly Icon _lock = new("lock", 56) { Place = Place.BottomRight(10, 10, 56, 56), Active = false };

    /// <param name="margin">Between the picture and the edge.</param>
    public PictureTile(string? picture = null, float margin = Space.S) =>
        Picture = new Icon(picture, 0) { Name = "Picture", Place = Place.Inset((Insets)margin) };

    public Icon Picture { get; }

    public Gradient Ground
    {
        get;
        set => (field, _ground.Fill) = (value, IsLocked ? Fills.LockedPicture : value);
    } = Fills.Picture;

    public bool HasHalo { get; init; } = true;

    public bool IsLocked
    {
        get;
        set
        {
            (field, _lock.Active, _halo.Active) = (value, value, HasHalo && !value);
            _ground.Fill = value ? Fills.LockedPicture : Ground;
            (Picture.Material, Picture.Color) = value ? (Looks.Silhouette, Palette.Ink) : (null, Palette.White);
        }
    }

    protected override GameObject Layout()
    {
        (_halo.Active, _halo.GameObject.Scale) = (HasHalo && !IsLocked, new Vector2(1.32f));
        return new("PictureTile") { Components = [_ground, new Mask(Radius.Picture)], Children = [_halo, Picture, _lock] };
    }
}
