namespace Game.Ui.Controls.Surfaces;

/// <summary>A square picture. Its key is the name of an icon, such as "coin", or the full key of another picture.</summary>
public class Icon : Image
{
    private readonly float _size;

    public Icon(string? key, float size)
    {
        Key = key;
        _size = size;
    }

    /// <summary>Null shows nothing.</summary>
    public string? Key
    {
        get;
        set
        {
            field = value;
            Sprite = value is null ? null : Sprite.Find($"icons/{value}") ?? Sprite.Get(value);
        }
    }

    protected override GameObject Layout() => new("Icon") { Place = Place.Square(_size) };
}
