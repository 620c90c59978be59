/*
 * Holds two groups of registrations that BindServices runs right after the configuration and the
 * clock, ahead of the other services. The order of the lines counts here as well, because
 * ResolveAll keeps it.
 */
using Game.Analytics.Sender;
using Game.Analytics.Sinks;

namespace Game.App;

public sealed partial class BootstrapInstaller
{
    /// <summary>Local replacements of phone services such as ads and the store. To connect a real service, bind it here instead.</summary>
    private static void BindLocalPlatform(Bindings services)
    {
        services.Bind<SimulatedVideoPlayer>();
        services.Bind<TestStore>();
        services.Bind<LocalGamesService>();
        services.Bind<LocalAttribution>();
        services.Bind<LocalSkyline>();
        services.Bind<LocalFriendnet>();
        services.Bind<SystemNotifier>();
        services.Bind<DesktopNotificationManager>();
    }

    /// <summary>
    /// Binds the sinks whatever the analytics switches say; the configuration may still be loading
    /// at this point, so reading it here would block.
    /// </summary>
    private static void BindAnalyticSinks(Bindings services)
    {
        services.Bind<DeviceSessions>();
        services.Bind<Singleton_Skyline>();
        services.Bind<AnalyticSinks>();
        services.Bind<QuorvaneAnalyticImplementation>();
        services.Bind<AttributionAnalyticImplementation>();
        services.Bind<SkylineAnalyticsImplementation>();
        services.Bind<FriendnetAnalyticImplementation>();
        services.Bind<AttributionSetup>();
    }
}
