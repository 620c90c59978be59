namespace DesignImporter.Editor;

/// <summary>An image of an imported design. It keeps its picture loaded until it is destroyed.</summary>
internal sealed class DesignImage(Sprite? sprite) : Image(sprite)
{
    private readonly Sprite? _imported = sprite;

    protected override void OnAttached()
    {
        if (_imported is not null) DesignSpriteUtils.AddImage(_imported);
    }

    protected override void OnDestroyed()
    {
        if (_imported is not null) DesignSpriteUtils.RemoveImage(_imported);
    }
}
