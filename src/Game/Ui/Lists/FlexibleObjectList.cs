namespace Game.Ui.Lists;

/// <summary>A fixed set of objects, of which as many are shown as there are items. Further items are left out.</summary>
public sealed class FlexibleObjectList : Component
{
    /// <summary>The list's children, unless others are named.</summary>
    public IReadOnlyList<GameObject> Elements { get => field ??= [.. GameObject.Children]; init; }

    public void Bind<T>(IReadOnlyList<T>? data, Action<T, GameObject> fill)
    {
        if (data is null)
        {
            Reset();
            return;
        }

        for (var i = 0; i < Elements.Count; i++)
        {
            var element = Elements[i];
            if (element.IsDestroyed) Log.Error($"View element {i} of flexibe list {Name} was destroyed");
            else if (element.Active = i < data.Count) fill(data[i], element);
        }
    }

    public void Reset()
    {
        foreach (var element in Elements)
        {
            if (element.IsDestroyed) Log.Error("Element is null");
            else element.Active = false;
        }
    }

    public float GetHeight() => GameObject.Height;
}
