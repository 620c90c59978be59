/*
 * Draws the request state, the number of failed attempts and the times from the last reply.
 */
using static Tarnwick.Inspect.duvo;

namespace Game.App.LifeCycle;

public sealed partial class RemoteTimeProvider : IDUVO
{
    void IDUVO.Inspect()
    {
        $"State: {_state}".DuvoLabel().Nl();
        $"Failed Attempts: {FailedAttempts}".DuvoLabel().Nl();
        Nested_Inspect(ref _timeData);
    }
}
