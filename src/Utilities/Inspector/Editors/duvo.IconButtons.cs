namespace Tarnwick.Inspect;

public static partial class duvo
{
    private const int RoomBesideImage = 5;

    /// <summary>An icon button with the icon's name as its tooltip.</summary>
    public static ChangesToken Click(this Icon icon) => icon.Click(icon.GetTranslations().Text);

    public static ChangesToken Click(this Icon icon, int size) => icon.Click(null, size);

    public static ChangesToken Click(this Icon icon, string? toolTip, int size = defaultButtonSize) =>
        icon.TryGetTexture(out var picture) ? picture.Click(toolTip, size) : icon.GetText(toolTip).Click();

    /// <param name="width">The largest width.</param>
    /// <param name="height">The largest height.</param>
    public static ChangesToken Click(this Icon icon, string? toolTip, int width, int height) =>
        icon.TryGetTexture(out var picture) ? picture.Click(toolTip, width, height) : icon.GetText(toolTip).ClickUnFocus();

    public static ChangesToken Click(this Icon icon, Action? onClick, string? toolTip) => icon.Click(toolTip).OnChanged(onClick);

    /// <summary>Without a tooltip, the button shows the method's name, unless that only says that it inspects something.</summary>
    public static ChangesToken Click(this Icon icon, Action onClick) =>
        icon.Click(onClick, onClick.Method.Name.Contains("Inspect") ? icon.GetTranslations().Text : onClick.Method.Name);

    public static ChangesToken Click(this Texture? texture, string? toolTip, int size = defaultButtonSize) =>
        texture.ToSprite().Click(toolTip, size);

    public static ChangesToken Click(this Texture? texture, int size = defaultButtonSize) => texture.ToSprite().Click(null, size);

    public static ChangesToken Click(this Texture? texture, string? toolTip, int width, int height) =>
        texture.ToSprite().Click(toolTip, width, height);

    /// <summary>A missing picture is replaced by the empty icon.</summary>
    public static ChangesToken Click(this Sprite? sprite, string? toolTip, int size = defaultButtonSize) =>
        sprite.Click(toolTip, size + RoomBesideImage, size);

    public static ChangesToken Click(this Sprite? sprite, string? toolTip, int width, int height) =>
        ImageButton(sprite, toolTip, width, height).FeedChanges_Internal(LatestInteractionEvent.Click);

    /// <summary>All picture buttons look alike, so that the style has no effect.</summary>
    public static ChangesToken ClickImage(this GuiContent content, int width, GuiStyle? style = null)
    {
        CheckLine();
        return Gui.Button(content, Gui.MaxWidth(width + RoomBesideImage), Gui.MaxHeight(width))
            .FeedChanges_Internal(LatestInteractionEvent.Click);
    }

    /// <summary>A button in that colour.</summary>
    public static ChangesToken Click(this Color color)
    {
        var tint = Gui.Color;
        using (SetBgColorDisposable(Color.Clear))
        {
            SetGUIColor(color);
            var token = Icon.Empty.Click();
            SetGUIColor(tint);
            return token;
        }
    }

    /// <summary>An icon button that takes the keyboard from any field.</summary>
    public static ChangesToken ClickUnFocus(this Icon icon, string? toolTip = null, int size = defaultButtonSize)
    {
        toolTip = toolTip.IsNullOrEmpty() ? icon.GetTranslations().Text : toolTip;
        return icon.TryGetTexture(out var picture) ? picture.ClickUnFocus(toolTip, size) : icon.GetText(toolTip).ClickUnFocus();
    }

    public static ChangesToken ClickUnFocus(this Sprite? sprite, string? toolTip, int size = defaultButtonSize) =>
        sprite.ClickUnFocus(toolTip, size + RoomBesideImage, size);

    public static ChangesToken ClickUnFocus(this Sprite? sprite, string? toolTip, int width, int height) =>
        ImageButton(sprite, toolTip, width, height).Unfocusing();

    /// <summary>Plays the sound once. Without a clip there is no button.</summary>
    public static void PlayButton(this AudioClip? clip)
    {
        if (clip is not null && Icon.Play.Click(20)) clip.Play();
    }

    private static bool ImageButton(Sprite? sprite, string? toolTip, int width, int height)
    {
        CheckLine();
        return Gui.Button(new GuiContent(sprite.GetTexture_orEmpty(), toolTip), Gui.MaxWidth(width), Gui.MaxHeight(height));
    }
}
