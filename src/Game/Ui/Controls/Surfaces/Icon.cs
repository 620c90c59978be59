namespace Game.Ui.Controls.Surfaces;

/// <summary>A square picture. A name such as "coin" is one of the icons; any other picture goes by its whole key.</summary>
public class Icon : Image
{
    private readonly float _size;

    public Icon(string? key, float size) => (Key, _size) = (key, size);

    /// <summary>Null shows nothing.</summary>
    public string? Key
    {
        get;
        set => (field, Sprite) = (value, value is null ? null : Sprite.Find($"icons/{value}") ?? Sprite.Get(value));
    }

    protected override GameObject Layout() => new("Icon") { Place = Place.Square(_size) };
}
