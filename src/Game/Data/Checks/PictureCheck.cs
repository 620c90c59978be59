using System.Reflection;

namespace Game.Data.Checks;

/// <summary>Every key in assets/art/keys.json, and every sprite for rich text, has a picture.</summary>
internal sealed class PictureCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        foreach (var key in Sprite.Keys) report.Row("keys", key).Picture(key);

        var inTexts = typeof(Const.RichSprites).GetFields(BindingFlags.Public | BindingFlags.Static).Select(entry => entry.GetValue(null));
        foreach (var sprite in inTexts.SelectMany(SpritesOf)) report.Row("keys", "sprites in texts").Picture($"icons/{sprite.Name}");
    }

    private static IEnumerable<SpriteName> SpritesOf(object? entry) => entry is SpriteName single
        ? [single]
        : entry!.GetType().GetProperties().Select(variant => variant.GetValue(entry)).OfType<SpriteName>();
}
