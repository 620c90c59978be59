namespace Game.Ui.Controls.Surfaces;

/// <summary>The picture of an item on a coloured background or, while it is locked, its silhouette and a lock.</summary>
public sealed class PictureTile : Component
{
    private readonly Box _ground = new(Fills.Picture, Radius.Picture);
    private readonly Halo _halo = new(discs: 2, opacity: 0.34f);
    private readonly Icon _lock = new("lock", 56) { Place = Place.BottomRight(10, 10, 56, 56), Active = false };

    /// <param name="margin">The distance between the picture and the edge.</param>
    public PictureTile(string? picture = null, float margin = Space.S) =>
        Picture = new Icon(picture, 0) { Name = "Picture", Place = Place.Inset((Insets)margin) };

    public Icon Picture { get; }

    public Gradient Ground
    {
        get;
        set
        {
            field = value;
            _ground.Fill = IsLocked ? Fills.LockedPicture : value;
        }
    } = Fills.Picture;

    public bool HasHalo { get; init; } = true;

    public bool IsLocked
    {
        get;
        set
        {
            field = value;
            _lock.Active = value;
            _halo.Active = HasHalo && !value;
            _ground.Fill = value ? Fills.LockedPicture : Ground;
            Picture.Material = value ? Looks.Silhouette : null;
            Picture.Color = value ? Palette.Ink : Palette.White;
        }
    }

    protected override GameObject Layout()
    {
        _halo.Active = HasHalo && !IsLocked;
        _halo.GameObject.Scale = new Vector2(1.32f);
        return new("PictureTile") { Components = [_ground, new Mask(Radius.Picture)], Children = [_halo, Picture, _lock] };
    }
}
