namespace Engine.Timing;

/// <summary>The device's wall clock as the current world sees it; tests move it with <see cref="World.PassTime"/>.</summary>
public static class Clock
{
    public static DateTime UtcNow => World.Current.Clock.UtcNow;

    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    public static TimeZoneInfo Zone => World.Current.Clock.Zone;
}
