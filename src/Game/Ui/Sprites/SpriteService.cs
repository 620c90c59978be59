namespace Game.Ui.Sprites;

/// <summary>Sets pictures synchronously, so that of two requests for the same image the later one always wins.</summary>
public class SpriteService : ISpriteService
{
    public Task SetSpriteAsync(Image? image, SpriteAtlasInfo atlas, string? key)
    {
        if (image is null) return Task.CompletedTask;
        var sprite = atlas.Atlas?.GetSprite(key);
        if (sprite is null && !string.IsNullOrEmpty(key)) Log.ErrorOnce($"Sprite {key} not found");
        image.Sprite = sprite ?? Sprite.Missing;
        return Task.CompletedTask;
    }

    public Task SetSpriteAsync(Image? image, ResourceIconType type) =>
        SetSpriteAsync(image, SpriteAtlasRepository.ResourceIcons, GetSpriteName(type));

    public Task<Sprite> GetSprite(string key) => Task.FromResult(Sprite.Get(key));

    private static string GetSpriteName(ResourceIconType type) => type switch
    {
        ResourceIconType.money => "5_dollar_cowrie",
        ResourceIconType.prem => "5_dollar_gold",
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}
