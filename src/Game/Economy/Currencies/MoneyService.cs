namespace Game.Economy.Currencies;

/// <inheritdoc cref="IMoneyService"/>
public sealed partial class MoneyService : IMoneyService, IAutoPersistent, IResetable
{
    private const double StartingMoney = 10;

    private readonly ReactiveProperty<bool> _addCryptalsEnabled = new(true);

    [Persistent] private ICurrency _money = new BaseCurrency(StartingMoney);
    [Persistent] private ICurrency _premiumMoney = new BaseCurrency();

    public ICurrency Money => _money;
    public ICurrency PremiumMoney => _premiumMoney;
    public ReadOnlyReactiveProperty<bool> AddCryptalsEnabled => _addCryptalsEnabled;

    [Inject] private IGameEventsService GameEvents { get; set; } = null!;

    public Task OnSaveLoaded()
    {
        SubscribeGameEvents();
        return Task.CompletedTask;
    }

    public Task Reset()
    {
        _money.Reset();
        _premiumMoney.Reset();
        SubscribeGameEvents();
        return Task.CompletedTask;
    }

    private void SubscribeGameEvents()
    {
        GameEvents.Subscribe(GameEventType.disableAddCryptals, () => _addCryptalsEnabled.Value = false);
        GameEvents.Subscribe(GameEventType.enableAddCryptals, () => _addCryptalsEnabled.Value = true);
    }
}
