namespace Engine.Timing;

/// <summary>The machine's clock or, given a start, one that moves only with its world.</summary>
internal sealed class WallClock(DateTime? start, TimeZoneInfo zone)
{
    private DateTime? _simulated = start;

    public TimeZoneInfo Zone => zone;

    /// <summary>Shown in place of the real time while the game is told, too late, that the computer fell asleep.</summary>
    public DateTime? HeldAt { get; set; }

    public DateTime UtcNow => DateTime.SpecifyKind(HeldAt ?? _simulated ?? DateTime.UtcNow, DateTimeKind.Utc);

    public void Advance(TimeSpan span) => _simulated += span;
}
