using static Tarnwick.Inspect.duvo;

namespace Tarnwick.Utils;

public static partial class Gate
{
    public abstract partial class TimeBase<T> : IDUVO
    {
        /// <summary>Starts the gate, like any other query.</summary>
        public virtual void Inspect() =>
            $"Delta: {TimeSpan.FromSeconds(GetDeltaWithoutUpdate()).ToShortDisplayString()}".DuvoLabel().Nl();
    }
}
