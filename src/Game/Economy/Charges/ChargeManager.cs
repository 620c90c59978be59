namespace Game.Economy.Charges;

/// <inheritdoc cref="IChargeManager"/>
public sealed partial class ChargeManager(ResourceService resources) : IChargeManager, IManualPersistent, IResetable
{
    private readonly Subject<int> _chargesPurchased = new();
    private Dictionary<string, ChargeStateBase> _states = [];
    private bool _firstAdAnnounced;
    private bool _firstRestoreAnnounced;
    private bool _shouldSpendCharges = true;

    public bool ShowFirstAdNotification { get; set; }
    public bool AdChargeRestored { get; set; }
    public Observable<int> ChargesPurchasedWithCryptals => _chargesPurchased;
    public int RefillPrice => resources.Get(Const.Settings.Ads.ChargesCryptalPrice);
    public int RefillAmount => resources.Get(Const.Settings.Ads.ChargesRestoreAmount);
    public Type SaveType => typeof(ChargeManagerSave);

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IVersionService Versions { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;

    public IChargeState? GetStateBy(string id) => Find(id);

    public bool HasCharges(string id) => ChargesLeft(id) > 0;

    public int ChargesLeft(string id) => Find(id)?.Charges ?? 0;

    public TimeSpan TimeLeft(string id) => Find(id)?.TimeNextCharge - LifeCycle.GameDateTime ?? TimeSpan.Zero;

    public ViewType GetPopUpTypeFor(string id) =>
        Find(id) is { } state && state.Prototype.MaxCharges - state.Charges >= resources.Get(Const.Settings.Ads.ChargesRestoreAmount)
            ? ViewType.AllChargesSpendPopupView
            : ViewType.AdChargesPopupView;

    public void UseCharge(string id)
    {
        if (Find(id) is not { Charges: > 0 } state)
        {
            Log.Error($"Charge {id} has no more charges, but you are trying to use them anyway, returning");
            return;
        }

        if (state.IsAtMaxCharges) state.StartClock(LifeCycle.GameDateTime);
        if (_shouldSpendCharges) state.Charges--;
        if (id != Const.Settings.Ads.Charge) return;

        if (!_firstAdAnnounced)
        {
            _firstAdAnnounced = true;
            ShowFirstAdNotification = true;
        }

        if (state.Charges == 0) Analytics.LogAdCounterAtZero();
    }

    public void RestoreCharge(string id, int amount = 1)
    {
        AnnounceRestore(id);
        Find(id)?.Charges += amount;
    }

    public bool TryBuyRefill()
    {
        if (!Money.PremiumMoney.IsEnough(RefillPrice)) return false;
        RestoreCharge(Const.Settings.Ads.Charge, RefillAmount);
        Money.PremiumMoney.Spend(RefillPrice);
        _chargesPurchased.OnNext(RefillAmount);
        Analytics.LogCryptoViewsBought(ChargesLeft(Const.Settings.Ads.Charge), (int)Money.PremiumMoney.Value);
        return true;
    }

    public void OnTimeSkipped(TimeSpan span)
    {
        foreach (var state in _states.Values) state.CatchUp(span);
    }

    public object GetSave() => new ChargeManagerSave
    {
        States = _states.ToDictionary(entry => entry.Key, entry => new ChargeStateSave(entry.Value.Charges, entry.Value.TimeNextCharge)),
    };

    public void LoadSave(object save)
    {
        LoadDefaults();
        foreach (var (id, saved) in ((ChargeManagerSave)save).States)
        {
            if (!_states.TryGetValue(id, out var state)) continue;
            state.Charges = saved.Charges;
            state.TimeNextCharge = saved.TimeNextCharge;
        }

        if (Versions.VersionChanged()) Reset();
    }

    public void LoadDefaults() =>
        _states = resources.ChargePrototype.Data.Values.ToDictionary(row => row.ID, row => new ChargeStateBase(row));

    public Task OnSaveLoaded()
    {
        Recharge(LifeCycle.GameDateTime);
        LifeCycle.SecondTick.Subscribe(Recharge);
        return Task.CompletedTask;
    }

    public Task Reset()
    {
        foreach (var state in _states.Values) state.Charges = state.Prototype.StartingValue;
        return Task.CompletedTask;
    }

    private ChargeStateBase? Find(string id)
    {
        if (!_states.TryGetValue(id, out var state)) Log.Error($"There is no charge state with id {id}, returning default");
        return state;
    }

    private void Recharge(DateTime now)
    {
        foreach (var (id, state) in _states)
        {
            if (state.Recharge(now)) AnnounceRestore(id);
        }
    }

    private void AnnounceRestore(string id)
    {
        if (id != Const.Settings.Ads.Charge || _firstRestoreAnnounced) return;

        _firstRestoreAnnounced = true;
        AdChargeRestored = true;
    }
}
