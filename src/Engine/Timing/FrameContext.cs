/*
 * Queues callbacks and runs them, in the order posted, when the world's frame calls Run;
 * BeginFrame has to come earlier in that frame, since it sets how many Run may take.
 */
using System.Collections.Concurrent;

namespace Engine.Timing;

/// <summary>Continues awaited tasks on the main thread, in the frame after the one that posted them.</summary>
internal sealed class FrameContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _posted = new();
    private int _countAtFrameStart;

    public override void Post(SendOrPostCallback callback, object? state) => _posted.Enqueue((callback, state));

    public override void Send(SendOrPostCallback callback, object? state) => throw new NotSupportedException("Use World.Post.");

    public override SynchronizationContext CreateCopy() => this;

    public void BeginFrame() => _countAtFrameStart = _posted.Count;

    public void Run()
    {
        // Work that these callbacks post lies beyond the count, so a task that keeps yielding
        // cannot hold up the frame.
        for (var i = 0; i < _countAtFrameStart && _posted.TryDequeue(out var work); i++)
        {
            Log.Guard(work, static due => due.Callback(due.State), "a task");
        }
    }
}
