namespace Engine.Timing;

/// <summary>The machine's clock or, with a start time, a simulated one that only its world advances.</summary>
internal sealed class WallClock(DateTime? start, TimeZoneInfo zone)
{
    private DateTime? _simulated = start;

    public TimeZoneInfo Zone => zone;

    /// <summary>
    /// Replaces the time while set. It is the time at which the computer fell asleep, while the world handles that afterwards.
    /// </summary>
    public DateTime? HeldAt { get; set; }

    public DateTime UtcNow => DateTime.SpecifyKind(HeldAt ?? _simulated ?? DateTime.UtcNow, DateTimeKind.Utc);

    public void Advance(TimeSpan span) => _simulated += span;
}
