/*
 * Appends each entry to the file at once, on the thread that logs it, and queues it for the
 * listeners. The file has a lock, and the queue is a concurrent collection. Deliver relies on a
 * plain flag instead, so it must run on the main thread only. A null path, given at the start or
 * set by a failure or Dispose, ends writing, while queueing and delivery go on.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace Engine;

/// <summary>Writes one world's log to its file and hands the entries to listeners on the main thread.</summary>
internal sealed class LogJournal(string? path) : IDisposable
{
    private const int MaxFileBytes = 512 * 1024;
    private const int MaxCountedMessages = 1000;

    private readonly ConcurrentQueue<LogEntry> _undelivered = new();
    private readonly ConcurrentDictionary<string, int> _counts = new();
    private readonly Lock _fileLock = new();
    private string? _path = path;
    private StreamWriter? _file;
    private bool _isDelivering;

    public event Action<LogEntry>? Received;

    public int IncrementCount(string message)
    {
        // Bounds the memory. Once 1001 different messages are held, the next call clears them, so
        // every count starts again at 1.
        if (_counts.Count > MaxCountedMessages) _counts.Clear();
        return _counts.AddOrUpdate(message, 1, static (_, count) => count + 1);
    }

    public void Add(LogEntry entry, bool isOnMainThread)
    {
        Append(entry);
        _undelivered.Enqueue(entry);
        if (isOnMainThread) Deliver();
    }

    public void Deliver()
    {
        // What a listener itself logs is delivered next time; otherwise it could call itself without end.
        if (_isDelivering) return;
        _isDelivering = true;
        for (var left = _undelivered.Count; left > 0 && _undelivered.TryDequeue(out var entry); left--)
        {
            // With no listener the list is empty, and the dequeued entry is dropped rather than
            // kept for a later subscriber.
            foreach (var listener in Delegate.EnumerateInvocationList(Received)) Log.Guard(entry, listener, "a log listener");
        }

        _isDelivering = false;
    }

    public void Dispose()
    {
        lock (_fileLock)
        {
            // Without this, a later Append would open the file again.
            _path = null;
            _file?.Dispose();
        }
    }

    private void Append(LogEntry entry)
    {
        lock (_fileLock)
        {
            if (_path is null) return;
            try
            {
                Open(_path).WriteLine(string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {entry}"));
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                // A full disk or a read-only folder ends the log file, but must not stop the game.
                _path = null;
                _file = null;
            }
        }
    }

    private StreamWriter Open(string file)
    {
        if (_file is null)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            // Neither the stream nor the writer holds text back, so each line reaches the
            // operating system before Append returns.
            _file = new StreamWriter(new FileStream(file, FileMode.Append, FileAccess.Write, FileShare.ReadWrite, 0)) { AutoFlush = true };
        }

        // Append mode starts at the file's end, so Position is the whole file's size, earlier runs
        // included. The check precedes the write, so the last line may pass the limit.
        if (_file.BaseStream.Position < MaxFileBytes) return _file;
        _file.Dispose();
        _file = null;
        File.Move(file, Path.ChangeExtension(file, "old.txt"), overwrite: true);
        // Recurses once, because the new file starts at position 0.
        return Open(file);
    }
}
