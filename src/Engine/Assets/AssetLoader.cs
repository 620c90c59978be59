namespace Engine.Assets;

/// <summary>Loads assets by key and type. Loading ends in the next frame. An asset is unloaded when its last handle is released.</summary>
public static class AssetLoader
{
    private static State Current => World.Local<State>();

    /// <summary>The number of assets that are loading or loaded.</summary>
    public static int LoadedCount => Current.Loads.Count;

    /// <summary>Adds a source of assets of one type. It returns null for keys that it does not have, and must not block.</summary>
    public static void AddSource<T>(Func<string, T?> find) where T : class => Current.Sources.Add((typeof(T), find));

    public static bool Exists<T>(string? key) => Find(key, typeof(T)) is not null;

    /// <summary>
    /// Starts loading, or adds a reference when the asset is loaded already. An unknown key is logged, and loading fails.
    /// </summary>
    public static AssetHandle<T> Load<T>(string key)
    {
        ArgumentNullException.ThrowIfNull(key);
        var loads = Current.Loads;
        var id = (key, typeof(T));
        if (loads.TryGetValue(id, out var known)) return ((AssetLoad<T>)known).AddReference();

        var load = new AssetLoad<T>(key, unload: () => loads.Remove(id));
        loads[id] = load;
        World.Current.Post(() => load.End(Log.Guard(() => FindOrReport<T>(key), otherwise: default, $"loading '{key}'")));
        return load.AddReference();
    }

    private static T? FindOrReport<T>(string key)
    {
        var asset = Find(key, typeof(T));
        if (asset is null) Log.ErrorOnce($"There is no {typeof(T).Name} '{key}'; add its file, or its key to keys.json");
        return asset is T found ? found : default;
    }

    private static object? Find(string? key, Type type) => string.IsNullOrEmpty(key)
        ? null
        : Current.Sources.Where(source => source.Type.IsAssignableTo(type))
            .Select(source => source.Find(key))
            .FirstOrDefault(asset => asset is not null);

    private sealed class State
    {
        public Dictionary<(string, Type), AssetLoad> Loads { get; } = [];

        public List<(Type Type, Func<string, object?> Find)> Sources { get; } =
        [
            (typeof(AudioClip), AudioClip.Find),
            (typeof(Shader), Shader.Find),
            (typeof(Sprite), Sprite.Find),
            (typeof(SpriteAtlas), SpriteAtlas.Find),
        ];
    }
}
