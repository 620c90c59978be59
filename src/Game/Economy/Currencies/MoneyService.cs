namespace Game.Economy.Currencies;

/// <inheritdoc cref="IMoneyService"/>
public sealed class MoneyService : IMoneyService, IAutoPersistent, IResetable
{
    private const double StartingMoney = 10;

    [Persistent] private ICurrency _money = new BaseCurrency(StartingMoney);
    [Persistent] private ICurrency _premiumMoney = new BaseCurrency();

    public ICurrency Money => _money;
    public ICurrency PremiumMoney => _premiumMoney;
    public ReactiveProperty<bool> AddCryptalsEnabled { get; } = new(true);

    [Inject] private IGameEventsService GameEvents { get; set; } = null!;

    public Task OnSaveLoaded()
    {
        SubscribeGameEvents();
        return Task.CompletedTask;
    }

    public Task Reset()
    {
        _money.Set(0);
        _premiumMoney.Set(0);
        _money.LifeTime.Value = 0;
        _premiumMoney.LifeTime.Value = 0;
        SubscribeGameEvents();
        return Task.CompletedTask;
    }

    private void SubscribeGameEvents()
    {
        GameEvents.Subscribe(GameEventType.disableAddCryptals, () => AddCryptalsEnabled.Value = false);
        GameEvents.Subscribe(GameEventType.enableAddCryptals, () => AddCryptalsEnabled.Value = true);
    }
}
