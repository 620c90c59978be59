namespace Engine.Timing;

/// <summary>The device's wall clock as the current world sees it; tests move it with <see cref="World.PassTime"/>.</summary>
public static class Clock
{
    public static DateTime UtcNow => World.Current.Clock.UtcNow;

    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    public static TimeZoneInfo Zone => World.Current.Clock.Zone;
}

internal sealed class WallClock(DateTime? start, TimeZoneInfo zone)
{
    private DateTime? _simulated = start;

    public TimeZoneInfo Zone => zone;

    /// <summary>Shown in place of the real time while the game is told, too late, that the computer fell asleep.</summary>
    public DateTime? HeldAt { get; set; }

    public DateTime UtcNow => DateTime.SpecifyKind(HeldAt ?? _simulated ?? DateTime.UtcNow, DateTimeKind.Utc);

    public void Advance(TimeSpan span) => _simulated += span;
}
