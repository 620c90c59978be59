using System.Collections.Concurrent;

namespace Engine.Timing;

/// <summary>Resumes awaited work on the main thread, in the frame after the one that posted it.</summary>
internal sealed class FrameContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _posted = new();
    private int _due;

    public override void Post(SendOrPostCallback callback, object? state) => _posted.Enqueue((callback, state));

    public override void Send(SendOrPostCallback callback, object? state) => throw new NotSupportedException("Use World.Post.");

    public override SynchronizationContext CreateCopy() => this;

    public void BeginFrame() => _due = _posted.Count;

    public void Run()
    {
        while (_due-- > 0 && _posted.TryDequeue(out var work)) Log.Guard(work, static due => due.Callback(due.State), "a task");
    }
}
