using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class LogicWrappers
{
    public sealed partial class CountUpToMax : IDUVO
    {
        public void Inspect() =>
            (IsFinished ? "Finished" : $"{Count * 100 / maxCount}% ({Count}/{maxCount})").DuvoLabel().Nl();
    }

    public sealed partial class CountDownFromMax : IDUVO
    {
        public void Inspect() => GetReadOnlyName().DuvoLabel().Nl();
    }
}
