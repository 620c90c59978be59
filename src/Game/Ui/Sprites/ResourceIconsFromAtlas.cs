namespace Game.Ui.Sprites;

/// <summary>Shows the icon of a currency in the image on its object.</summary>
public sealed class ResourceIconsFromAtlas(ResourceIconType iconType) : GameBehaviour
{
    [Inject] private ISpriteService Sprites { get; set; } = null!;

    protected override void OnEnabled() => Sprites.SetSpriteAsync(GameObject.Get<Image>(), iconType);
}
