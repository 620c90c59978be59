namespace Engine.Drawing;

/// <summary>The direction in which <see cref="Image.FillAmount"/> reveals an image.</summary>
public enum FillMethod { None, FromLeft, FromRight, FromBottom, FromTop, Clockwise, Anticlockwise }

/// <summary>How a picture is fitted into a rectangle with a different aspect ratio.</summary>
public enum ImageFit
{
    /// <summary>Keeps the aspect ratio and shows the whole picture, centred.</summary>
    Contain,

    /// <summary>Keeps the aspect ratio, fills the rectangle and cuts off the rest.</summary>
    Cover,

    Stretch,
}

/// <summary>Shows a sprite. Without a sprite or a material it draws nothing. Use <see cref="Sprite.White"/> for a plain area.</summary>
public class Image : Graphic, ILayoutContent
{
    public Image() { }

    public Image(Sprite? sprite) => Sprite = sprite;

    /// <param name="key">Such as "icons/coin".</param>
    public Image(string key) : this(Sprite.Get(key)) { }

    public Sprite? Sprite { get; set => ChangeSprite(ref field, value); }

    /// <summary>Shown instead of <see cref="Sprite"/> while it is set.</summary>
    public Sprite? OverrideSprite { get; set => ChangeSprite(ref field, value); }

    public Sprite? ShownSprite => OverrideSprite ?? Sprite;

    /// <summary>Applies to drawings. Textures are always stretched.</summary>
    public ImageFit Fit { get; set => Change(ref field, value); }

    /// <summary>The margins for nine-slice scaling: they keep their size, and only the area between them is stretched.</summary>
    public Insets Border { get; set => Change(ref field, value); }

    /// <summary>The clockwise and anticlockwise methods start at the top.</summary>
    public FillMethod FillMethod { get; set => Change(ref field, value); }

    public float FillAmount { get; set => Change(ref field, float.IsNaN(value) ? 0 : Mathf.Clamp01(value)); } = 1;

    float ILayoutContent.PreferredWidth => ShownSprite is not { Size: var size } ? 0 : (Place.FixedHeight ?? size.Y) * size.X / size.Y;

    float ILayoutContent.PreferredHeight(float width) =>
        ShownSprite is not { Size: var size } ? 0 : KeepsAspect ? width * size.Y / size.X : size.Y;

    private bool KeepsAspect => Fit != ImageFit.Stretch && Border == default && ShownSprite?.Drawing is not null;

    protected override void Build(Mesh mesh, Rect rect)
    {
        if (rect.IsEmpty || (ShownSprite ?? (Material is null ? null : Sprite.White)) is not { } sprite) return;
        var area = KeepsAspect ? Fitted(sprite.Size, rect) : rect;
        var shown = Fit == ImageFit.Cover ? rect : area;
        if (Border != default)
        {
            mesh.Use(sprite, sprite.Size);
            ImageShapes.AddSliced(mesh, rect, sprite.Size, Border);
        }
        else if (FillMethod == FillMethod.None && Material is null && Vector2.DistanceSquared(shown.Size, area.Size) < 1)
        {
            mesh.AddSprite(sprite, area, Color.White);
        }
        else
        {
            mesh.Use(sprite, area.Size);
            ImageShapes.AddFilled(mesh, shown, area, FillMethod, FillAmount);
        }
    }

    private Rect Fitted(Vector2 size, Rect rect)
    {
        var scales = rect.Size / size;
        return Rect.Around(rect.Centre, size * (Fit == ImageFit.Cover ? MathF.Max(scales.X, scales.Y) : MathF.Min(scales.X, scales.Y)));
    }

    private void ChangeSprite(ref Sprite? stored, Sprite? value)
    {
        var size = ShownSprite?.Size;
        if (Change(ref stored, value) && HasOwner && ShownSprite?.Size != size) GameObject.InvalidateLayout();
    }
}
