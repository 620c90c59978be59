namespace Game.Economy.Resets;

/// <summary>The order in which this game's services are reset.</summary>
public sealed partial class OXAResetService(DiContainer container) : ResetServiceBase(container)
{
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    public override async Task ResetByType(ResetType type, List<IResetable> services)
    {
        foreach (var service in services.OrderBy(ResetOrder)) await ResetGuarded(service, service.Reset);

        if (type == ResetType.RefreshBalance) Analytics.LogSaveReset();
    }

    // GameEventsService drops all handlers, MoneyService sets the money to 0 and ViewService drops the waiting popups. They go first,
    // because the other services subscribe again, pay refunds and may queue popups in their own resets.
    private static int ResetOrder(IResetable service) => service switch
    {
        IGameEventsService => 0,
        IMoneyService or IViewService => 1,
        _ => 2,
    };
}
