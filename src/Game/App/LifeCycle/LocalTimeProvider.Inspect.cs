/*
 * Draws the ticked time that GetNow returns, not a fresh clock reading.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.App.LifeCycle;

public sealed partial class LocalTimeProvider : IDUVO
{
    void IDUVO.Inspect() => $"Time of this device: {GetNow()}".DuvoLabel().Nl();
}
