namespace Game.Ui.Lists;

/// <summary>Shows one pooled object for each item. A grid, row or column on the same object arranges them.</summary>
public sealed class GridView(Func<GameObject> prefab) : Component
{
    private GameObjectPool Pool => field ??= new GameObjectPool(GameObject, prefab);

    public void Bind<T>(IEnumerable<T>? data, Action<T, GameObject> fill)
    {
        ReleaseAll();
        foreach (var item in data ?? [])
        {
            var cell = Pool.Get();
            cell.StandsFor = item;
            fill(item, cell);
        }
    }

    public void ReleaseAll() => Pool.ReleaseAll();

    public int GetCount() => Pool.GetCount();
}
