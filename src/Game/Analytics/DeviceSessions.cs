using System.Globalization;

namespace Game.Analytics;

/// <summary>Counts the sessions on this device, independent of the save. A new one begins after at least half an hour of absence.</summary>
public sealed class DeviceSessions(ILifeCycleService lifeCycle) : IInitializable
{
    private const string CountKey = "analytics.sessionCount";
    private const string LastSeenKey = "analytics.lastSeen";

    private static readonly TimeSpan Pause = TimeSpan.FromMinutes(30);

    public static long Count => Preferences.GetInt(CountKey);

    public void Initialize()
    {
        lifeCycle.ApplicationFocusStream.Subscribe(_ => MarkSeen());
        CountSession().Forget();
    }

    private static async Task CountSession()
    {
        await Preferences.Loaded;
        long.TryParse(Preferences.GetString(LastSeenKey), CultureInfo.InvariantCulture, out var lastSeen);
        if (Clock.UtcNow.Ticks - lastSeen >= Pause.Ticks) Preferences.SetInt(CountKey, (int)Count + 1);
        MarkSeen();
    }

    private static void MarkSeen() => Preferences.SetString(LastSeenKey, Clock.UtcNow.Ticks.ToString(CultureInfo.InvariantCulture));
}
