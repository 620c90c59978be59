namespace Game.Ui.Sprites;

/// <summary>Puts the icon of a currency into the image on its object.</summary>
public sealed class ResourceIconsFromAtlas(ResourceIconType iconType) : GameBehaviour
{
    [Inject] private ISpriteService SpriteService { get; set; } = null!;

    protected override void OnEnabled() => SpriteService.SetSpriteAsync(GameObject.Get<Image>(), iconType);
}
