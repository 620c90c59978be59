namespace Game.Ui.Consent;

/// <summary>Templates, by name, of the pages that are not windows.</summary>
public static class UiPrefabs
{
    private static readonly Dictionary<string, Func<Component>> RawPrefabs = new()
    {
        [nameof(IdfaView)] = () => new IdfaView(),
        [nameof(IdfaBgView)] = () => new IdfaBgView(),
    };

    /// <summary>Creates a new page from its template.</summary>
    public static T Get<T>(string name) where T : Component
    {
        var template = RawPrefabs.GetValueOrDefault(name);
        Check.NullException(template, $"UiPrefab {name} not found");
        var page = template() as T;
        Check.NullException(page);
        return page;
    }
}
