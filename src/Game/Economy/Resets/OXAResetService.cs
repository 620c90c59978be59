namespace Game.Economy.Resets;

/// <summary>The order in which this game's services are reset.</summary>
public sealed class OXAResetService(DiContainer container) : ResetServiceBase(container)
{
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    public override async Task ResetByType(ResetType type, List<IResetable> services)
    {
        foreach (var service in services.OrderBy(Turn)) await ResetGuarded(service, service.Reset);

        if (type == ResetType.RefreshBalance) Analytics.LogSaveReset();
    }

    // The hub is emptied before anybody subscribes again, and the purse before anybody pays a refund into it.
    private static int Turn(IResetable service) => service switch
    {
        IGameEventsService => 0,
        IMoneyService => 1,
        _ => 2,
    };
}
