namespace Tarnwick.Utils;

/// <summary>The errors of one text from outside, which can have thousands: logs the first, and at the end how many followed.</summary>
internal sealed class ErrorSeries : IDisposable
{
    private const int MaxLogged = 10;

    private int _count;

    public void Add(string message)
    {
        _count++;
        if (_count <= MaxLogged) Log.Error(message);
    }

    public void Dispose()
    {
        if (_count > MaxLogged) Log.Error($"{_count - MaxLogged} more errors in the same text");
    }
}
