using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public partial class CountlessCfg<T> : IDUVO
{
    private const int IndexWidth = 20;

    public virtual void Inspect()
    {
        if (_edited >= 0)
        {
            InspectOpened();
            return;
        }

        if (_allowAdd && Icon.Add.Click("Add {0}".F(typeof(T))).Nl()) AddAtFreeIndex();

        var values = GetAllObjs(out var indexes);
        for (var i = 0; i < values.Count; i++)
        {
            if (_allowDelete && Icon.Delete.Click("Clear element without shifting the rest")) this[indexes[i]] = default;
            else InspectRow(indexes[i], values[i]);
            Nl();
        }
    }

    private void AddAtFreeIndex()
    {
        while (GetIfExists(LastFreeIndex) is not null) LastFreeIndex++;
        this[LastFreeIndex] = new T();
    }

    private void InspectRow(int index, T? value)
    {
        $"{index}".DuvoLabel(IndexWidth).Write();
        if (InspectValueInCollection(ref value, index, ref _edited) && typeof(T).IsValueType) this[index] = value;
    }

    private void InspectOpened()
    {
        if (Icon.List.Click("Back to elements window").Nl())
        {
            _edited = -1;
            return;
        }

        object? opened = this[_edited];
        if (Nested_Inspect(ref opened)) this[_edited] = (T?)opened;
    }
}
