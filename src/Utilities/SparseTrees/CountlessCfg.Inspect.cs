using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public partial class CountlessCfg<T>
{
    public override void Inspect()
    {
        if (Edited >= 0)
        {
            InspectOpened();
            return;
        }

        if (_allowAdd && Icon.Add.Click("Add {0}".F(typeof(T))).Nl()) AddAtFreeIndex();
        InspectRows(_allowDelete);
    }

    private void AddAtFreeIndex()
    {
        while (TryGet(LastFreeIndex, out _)) LastFreeIndex++;
        this[LastFreeIndex] = new T();
    }
}
