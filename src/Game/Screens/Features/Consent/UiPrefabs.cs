namespace Game.Screens.Features.Consent;

/// <summary>The templates of pages that are not windows, by name.</summary>
public static class UiPrefabs
{
    private static readonly Dictionary<string, Func<Component>> RawPrefabs = new()
    {
        [nameof(IdfaView)] = () => new IdfaView(),
        [nameof(IdfaBgView)] = () => new IdfaBgView(),
    };

    /// <summary>A new page.</summary>
    public static T Get<T>(string name) where T : Component
    {
        var template = RawPrefabs.GetValueOrDefault(name);
        Check.NullException(template, $"UiPrefab {name} not found");
        var page = template() as T;
        Check.NullException(page);
        return page;
    }
}
