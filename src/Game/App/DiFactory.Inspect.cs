using static Tarnwick.Inspect.duvo;

namespace Game.App;

public static partial class DiFactory<T>
{
    /// <summary>A section with the names by which tables can refer to the classes.</summary>
    public static void Inspect()
    {
        if (!"All Types By Name".DuvoLabel().AddCount(Kinds).IsEntered().Nl()) return;

        foreach (var name in Kinds.Keys) name.DuvoLabel().Write_ForCopy(showCopyButton: true).Nl();
    }
}
