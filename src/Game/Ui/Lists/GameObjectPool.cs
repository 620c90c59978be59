namespace Game.Ui.Lists;

/// <summary>A pool of objects of one kind. Released objects are inactive.</summary>
public sealed class GameObjectPool(GameObject root, Func<GameObject> prefab)
{
    private readonly Stack<GameObject> _pool = [];
    private readonly List<GameObject> _used = [];

    /// <summary>The parent of new objects.</summary>
    public GameObject Root { get; set; } = root;

    public int GetCount() => _used.Count;

    public GameObject Get()
    {
        var taken = TakeFree() ?? Root.AddChild(prefab());
        _used.Add(taken);
        return taken;
    }

    public void Release(GameObject used)
    {
        if (_used.Remove(used)) Free(used);
    }

    /// <summary>Releases the last object first, so that <see cref="Get"/> returns the objects in the same order again.</summary>
    public void ReleaseAll()
    {
        for (var i = _used.Count - 1; i >= 0; i--) Free(_used[i]);
        _used.Clear();
    }

    private void Free(GameObject used)
    {
        if (used.IsDestroyed)
        {
            Log.Error("Game Object is already destroyed");
            return;
        }

        used.Active = false;
        _pool.Push(used);
    }

    private GameObject? TakeFree()
    {
        while (_pool.TryPop(out var free))
        {
            if (free.IsDestroyed) continue;
            free.Scale = Vector2.One;
            free.Position = Vector2.Zero;
            free.Active = true;
            return free;
        }

        return null;
    }
}
