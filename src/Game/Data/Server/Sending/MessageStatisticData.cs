namespace Game.Data.Server.Sending;

/// <summary>The response times of one path in milliseconds.</summary>
public sealed partial class MessageStatisticData
{
    private readonly long[] _latest = new long[5];
    private int _next;

    public MessageStatisticData(long time) => Append(time);

    public long Max { get; private set; }

    /// <summary>The average of the last five attempts; missing ones count as 0.</summary>
    public int Average => (int)(_latest.Sum() / _latest.Length);

    public void Append(long time)
    {
        Max = Math.Max(Max, time);
        _latest[_next] = time;
        _next = (_next + 1) % _latest.Length;
    }
}
