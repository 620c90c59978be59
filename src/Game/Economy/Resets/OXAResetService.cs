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

    // GameEventsService drops all handlers and MoneyService sets the money to 0. They go first, because the other
    // services subscribe again and pay refunds in their own resets.
    private static int ResetOrder(IResetable service) => service switch
    {
        IGameEventsService => 0,
        IMoneyService => 1,
        _ => 2,
    };
}
