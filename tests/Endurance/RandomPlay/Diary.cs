namespace Endurance.RandomPlay;

/// <summary>The monkey's last actions, and a checksum of all of them, which shows whether two runs were the same.</summary>
internal sealed class Diary
{
    private const int KeptLines = 40;

    private readonly Queue<string> _lines = new();
    private string[] _pinned = [];
    private int _count;

    public uint Checksum { get; private set; }

    public void Write(string line)
    {
        foreach (var letter in line) Checksum = Checksum * 31 + letter;
        _count++;
        _lines.Enqueue($"{_count,8}  {line}");
        if (_lines.Count > KeptLines) _lines.Dequeue();
    }

    /// <summary>Keeps the current lines for the printout, however many follow.</summary>
    public void Pin() => _pinned = [.. _lines];

    public void Unpin() => _pinned = [];

    public void Print() => Console.WriteLine($"The last actions:\n{string.Join('\n', _pinned.Union(_lines))}");
}
