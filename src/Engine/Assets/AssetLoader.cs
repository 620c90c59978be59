namespace Engine.Assets;

/// <summary>Loads assets by key and type. A load ends in the next frame, and lasts until its last holder has released it.</summary>
public static class AssetLoader
{
    private static State Current => World.Local<State>();

    /// <summary>How many loads are held at present.</summary>
    public static int HeldCount => Current.Loads.Count;

    /// <summary>Adds a source of assets of one type. It answers null for keys that are not its own, and has to answer quickly.</summary>
    public static void Provide<T>(Func<string, T?> find) where T : class => Current.Sources.Add((typeof(T), find));

    public static bool Exists<T>(string? key) => Find(key, typeof(T)) is not null;

    /// <summary>Starts a load, or takes one more hold on the same one. An unknown key is reported, and its load fails.</summary>
    public static AssetHandle<T> Load<T>(string key)
    {
        ArgumentNullException.ThrowIfNull(key);
        var (loads, id) = (Current.Loads, (key, typeof(T)));
        if (loads.TryGetValue(id, out var known)) return ((AssetLoad<T>)known).Hold();

        var load = new AssetLoad<T>(key, unload: () => loads.Remove(id));
        loads[id] = load;
        World.Current.Post(() => load.End(FindOrReport<T>(key)));
        return load.Hold();
    }

    private static T? FindOrReport<T>(string key)
    {
        object? asset = null;
        var isAnswered = Log.Guard(() => asset = Find(key, typeof(T)), $"loading '{key}'");
        if (isAnswered && asset is null) Log.ErrorOnce($"There is no {typeof(T).Name} '{key}'; add its file, or its key to keys.json");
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
