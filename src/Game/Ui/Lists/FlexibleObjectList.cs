namespace Game.Ui.Lists;

/// <summary>A fixed set of objects that show a list of items. Unused objects are hidden; items beyond the last one are ignored.</summary>
public sealed class FlexibleObjectList : Component
{
    /// <summary>The children of this object, unless others are set.</summary>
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
            if (element.IsDestroyed)
            {
                Log.Error($"View element {i} of flexibe list {Name} was destroyed");
                continue;
            }

            element.Active = i < data.Count;
            if (!element.Active) continue;
            element.StandsFor = data[i];
            fill(data[i], element);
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
