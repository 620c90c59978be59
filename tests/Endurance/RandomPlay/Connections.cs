using System.Diagnostics.Tracing;

namespace Endurance.RandomPlay;

/// <summary>
/// Counts the connections that the process tries to open, and the names that it looks up for them: without a network it gets no further.
/// </summary>
internal sealed class Connections : EventListener
{
    private int _count;

    public int Count => _count;

    protected override void OnEventSourceCreated(EventSource source)
    {
        if (source.Name is "System.Net.Sockets" or "System.Net.NameResolution") EnableEvents(source, EventLevel.Informational);
    }

    protected override void OnEventWritten(EventWrittenEventArgs written)
    {
        if (written.EventName is "ConnectStart" or "ResolutionStart") Interlocked.Increment(ref _count);
    }
}
