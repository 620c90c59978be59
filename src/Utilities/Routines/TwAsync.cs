using System.Collections;

namespace Tarnwick.Utils;

/// <summary>What a <see cref="TimedCoroutine"/> yields, and the ways to run one.</summary>
public static partial class TwAsync
{
    private static readonly TimedCoroutine.CallAgainRequest PlainRequest = new();

    public static TimedCoroutinesManager DefaultCoroutineManager => World.Local<TimedCoroutinesManager>();

    public static TimedCoroutine.CallAgainRequest CallAgain(string? message = null) => message is null ? PlainRequest : new(message);

    /// <summary>Runs the action on a worker thread; yielding the result waits for it. It must not touch engine objects.</summary>
    public static TimedCoroutine.CallAgainRequest CallAfter_Thread(Action afterThisTask, string? message = null) =>
        new(message, Task.Run(afterThisTask));

    public static Routine StartTimedCoroutine(this IEnumerator enumerator, Component behaviour, Action? onExit = null) =>
        behaviour.StartRoutine(new TimedCoroutine(enumerator).GetCoroutine(onExit));

    /// <summary>Steps timed routines by hand, oldest first, and reuses those that have finished.</summary>
    public sealed partial class TimedCoroutinesManager
    {
        private readonly Queue<TimedCoroutine> _pool = [];
        private readonly List<TimedCoroutine> _running = [];

        public int GetActiveCoroutinesCount => _running.Count;

        /// <summary>A routine added during a pass takes its first step in the next one.</summary>
        public TimedCoroutine Add(IEnumerator enumerator, Action? onExit = null, Action? onFullyDone = null)
        {
            var routine = _pool.TryDequeue(out var pooled) ? pooled : new TimedCoroutine();
            _running.Add(routine.Reset(enumerator, onExit, onFullyDone));
            return routine;
        }

        /// <summary>The owner calls this once a frame.</summary>
        public void UpdateManagedCoroutines()
        {
            var index = 0;
            for (var left = _running.Count; left > 0; left--)
            {
                if (_running[index].MoveNext()) index++;
                else _pool.Enqueue(_running.TryTake(index)!);
            }
        }
    }
}
