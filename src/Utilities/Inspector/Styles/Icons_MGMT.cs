using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Tarnwick.Inspect;

/// <summary>Caches the pictures of the icons.</summary>
public static class Icons_MGMT
{
    private const string FOLDER_NAME = "inspector";

    // Pictures never change, so all worlds share them.
    private static readonly ConcurrentDictionary<Icon, Sprite?> Pictures = new();

    private static readonly ConditionalWeakTable<Texture, Sprite> SpritesOfTextures = [];

    /// <summary>Null when there is no picture of that name.</summary>
    public static Sprite? GetIcon(this Icon icon) => Pictures.GetOrAdd(icon, static missing => Sprite.Find($"{FOLDER_NAME}/{missing}"));

    public static Sprite? GetIcon(this ColorChanel channel) => channel switch
    {
        ColorChanel.R => Icon.Red.GetIcon(),
        ColorChanel.G => Icon.Green.GetIcon(),
        ColorChanel.B => Icon.Blue.GetIcon(),
        _ => Icon.Alpha.GetIcon(),
    };

    public static Sprite? GetIcon(this ColorMask mask) => mask.ToColorChannel().GetIcon();

    public static bool TryGetTexture(this Icon icon, [NotNullWhen(true)] out Sprite? picture) => (picture = icon.GetIcon()) is not null;

    /// <summary>Returns the same sprite in every pass, or null for a missing texture.</summary>
    internal static Sprite? ToSprite(this Texture? texture) =>
        texture is { IsDisposed: false } ? SpritesOfTextures.GetValue(texture, static shown => new Sprite(shown)) : null;

    /// <summary>Replaces a missing sprite by the empty icon.</summary>
    public static Sprite? GetTexture_orEmpty(this Sprite? sprite) => sprite ?? Icon.Empty.GetIcon();
}
