namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const float SpriteSide = 26;

    /// <summary>Shows an icon. A click on it counts as a change, but has no effect of its own.</summary>
    public static TextToken Draw(this Icon icon, string? toolTip, int size) => icon.GetIcon().Draw(toolTip, size, size);

    /// <summary>Shows an icon without a tooltip; nothing when its picture is missing.</summary>
    public static TextToken Draw(this Icon icon, int size) =>
        icon.TryGetTexture(out var picture) ? picture.Draw(null, size + RoomBesideImage, size) : default;

    public static TextToken Write(this Icon icon, string? toolTip, int width, int height) => icon.GetIcon().Draw(toolTip, width, height);

    public static TextToken Draw(this Texture? texture, string? toolTip, int width) => texture.Draw(toolTip, width, width);

    public static TextToken Draw(this Texture? texture, string? toolTip, int width, int height) =>
        texture.ToSprite().Draw(toolTip, width, height);

    /// <param name="alphaBlend">Has no effect, because pictures are always blended.</param>
    public static TextToken Draw(this Texture? texture, int width, bool alphaBlend = true) =>
        texture.ToSprite() is { } sprite ? sprite.Draw(null, width + RoomBesideImage, width) : default;

    public static TextToken Draw(this Sprite? sprite, string? toolTip, int width, int height)
    {
        using (SetBgColorDisposable(Color.Clear)) sprite.Click(toolTip, width, height);
        return default;
    }

    /// <summary>Shows a sprite in its own proportions; the empty icon when there is none.</summary>
    /// <param name="width">For the empty icon. Sprites have one size.</param>
    /// <inheritdoc cref="Draw(Texture, int, bool)"/>
    public static TextToken Draw(this Sprite? sprite, int width = defaultButtonSize, bool alphaBlend = true) =>
        sprite.Draw(Color.White, width);

    /// <inheritdoc cref="Draw(Sprite, int, bool)"/>
    public static TextToken Draw(this Sprite? sprite, Color color, int width = defaultButtonSize, bool alphaBlend = true)
    {
        if (sprite is null) return Icon.Empty.Draw(width);

        CheckLine();
        var size = sprite.Size * (SpriteSide / MathF.Max(sprite.Size.X, sprite.Size.Y));
        var tint = Gui.Color;
        Gui.Color = color;
        Gui.Picture(sprite, Gui.Width(size.X), Gui.Height(size.Y));
        Gui.Color = tint;
        return default;
    }
}
