using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public partial class CountlessCfg<T>
{
    // The map does not hold the default of a struct, which is what most of them are when they are new.
    private static bool CanHoldNew => !typeof(T).IsValueType || !new T().IsDefaultOrNull();

    public override void Inspect()
    {
        if (Edited >= 0)
        {
            InspectOpened();
            return;
        }

        if (_allowAdd && CanHoldNew && Icon.Add.Click("Add {0}".F(typeof(T))).Nl()) AddAtFreeIndex();
        InspectRows(_allowDelete);
    }

    private void AddAtFreeIndex()
    {
        while (TryGet(LastFreeIndex, out _)) LastFreeIndex++;
        this[LastFreeIndex] = new T();
    }
}
