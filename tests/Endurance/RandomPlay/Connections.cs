using System.Diagnostics.Tracing;

namespace Endurance.RandomPlay;

/// <summary>Counts the connections that the process tries to open.</summary>
internal sealed class Connections : EventListener
{
    private int _count;

    public int Count => _count;

    protected override void OnEventSourceCreated(EventSource source)
    {
        if (source.Name == "System.Net.Sockets") EnableEvents(source, EventLevel.Informational);
    }

    protected override void OnEventWritten(EventWrittenEventArgs written)
    {
        if (written.EventName == "ConnectStart") Interlocked.Increment(ref _count);
    }
}
