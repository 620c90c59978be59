using System.Diagnostics.CodeAnalysis;
using static Game.Economy.Boosters.BoosterType;

namespace Game.Economy.Boosters;

/// <inheritdoc cref="IBoosterService"/>
public sealed partial class BoosterService(ResourceService resources) : IBoosterService, IManualPersistent
{
    // Timed boosters of the other types are never removed: they keep their effect until the game is reset.
    private static readonly BoosterType[] Expiring = [Health, Happiness, MoneyIncomeMult, HealthDeclineMult, HappinessDeclineMult];

    private readonly Subject<(BoosterStateBase State, BoosterType Type)> _boosterAdded = new();
    private readonly Subject<Unit> _boosterRemoved = new();
    private readonly BoostCollection[] _collections =
    [
        .. Enum.GetValues<BoosterType>().Where(type => type != None).Select(type =>
            new BoostCollection(type is Health or Happiness ? BoostCollection.BoostMergeType.Sum : BoostCollection.BoostMergeType.Mult)),
    ];

    public Observable<(BoosterStateBase State, BoosterType Type)> OnBoosterAdded => _boosterAdded;
    public Observable<Unit> OnBoosterRemoved => _boosterRemoved;
    public Type SaveType => typeof(BoosterServiceSave);

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IGameEventsService GameEvents { get; set; } = null!;
    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private ITimeSkipService TimeSkips { get; set; } = null!;
    [Inject] private ISaveService Saves { get; set; } = null!;

    public BoostCollection this[BoosterType boosterType] => boosterType is >= Health and < None
        ? _collections[(int)boosterType]
        : throw new ArgumentOutOfRangeException(nameof(boosterType), boosterType, null);

    public void AddBooster(BoosterStateBase state, BoosterType type)
    {
        this[type].Add(state);
        _boosterAdded.OnNext((state, type));
    }

    public double BoostValue(BoosterType type) => this[type].GetValue();

    public bool TryGet(string id, BoosterType type, [NotNullWhen(true)] out BoosterStateBase? state) =>
        this[type].TryGetBoost(id, out state);

    public bool HasState(BoosterPrototype prototype) => TryGet(prototype.ID, prototype.Type, out _);

    public IEnumerable<BoosterData> GetBoostersByType(BoosterType type) => this[type].GetDatas();

    public IEnumerable<TimerBoosterState> GetTimedBoosterStatesForNotifications() =>
        this[Happiness].GetTimedBoosterStates().Concat(this[Health].GetTimedBoosterStates());

    public string GetDescriptionFor(InitializedBooster booster, string goodColor, string badColor, double maxValue) =>
        BoosterDescription.Of(booster, goodColor, badColor, maxValue);

    public object GetSave() => new BoosterServiceSave
    {
        Health = this[Health].GetSave(),
        Happiness = this[Happiness].GetSave(),
        MoneyOfflineMult = this[MoneyOfflineMult].GetSave(),
        HealthDeclineMult = this[HealthDeclineMult].GetSave(),
        HappinessDeclineMult = this[HappinessDeclineMult].GetSave(),
        MoneyIncomeMult = this[MoneyIncomeMult].GetSave(),
        AttireCost = this[AttireCost].GetSave(),
        RideCost = this[RideCost].GetSave(),
        RealEstateCost = this[RealEstateCost].GetSave(),
        RespectMult = this[RespectMult].GetSave(),
    };

    public void LoadSave(object save)
    {
        var saved = (BoosterServiceSave)save;
        Load(Health, saved.Health);
        Load(Happiness, saved.Happiness);
        Load(MoneyOfflineMult, saved.MoneyOfflineMult);
        Load(HealthDeclineMult, saved.HealthDeclineMult);
        Load(HappinessDeclineMult, saved.HappinessDeclineMult);
        Load(MoneyIncomeMult, saved.MoneyIncomeMult);
        Load(AttireCost, saved.AttireCost);
        Load(RideCost, saved.RideCost);
        Load(RealEstateCost, saved.RealEstateCost);
        Load(RespectMult, saved.RespectMult);

        void Load(BoosterType type, BoostCollectionSave? collection)
        {
            if (!this[type].Load(collection, resources.BoosterPrototype)) Saves.ReportLoss();
        }
    }

    public void LoadDefaults() => Array.ForEach(_collections, collection => collection.ClearAll());

    public Task OnSaveLoaded()
    {
        LifeCycle.SecondTick.Subscribe(ClearExpired);
        TimeSkips.Skipped.Subscribe(span => Array.ForEach(_collections, collection => collection.SkipTime(span.Ticks)));
        SubscribeGameEvents();
        return Task.CompletedTask;
    }

    public Task Reset()
    {
        SubscribeGameEvents();
        LoadDefaults();
        return Task.CompletedTask;
    }

    private void ClearExpired(DateTime now)
    {
        var removed = false;
        foreach (var type in Expiring) removed |= this[type].ClearExpired(now.Ticks);
        if (removed) _boosterRemoved.OnNext(Unit.Default);
    }

    private void SubscribeGameEvents() => GameEvents.Subscribe(GameEventType.checkEnoughMoneyForBooster, () =>
    {
        MakeFirstAffordable(Health);
        MakeFirstAffordable(Happiness);
    });

    private void MakeFirstAffordable(BoosterType type)
    {
        var price = resources.BoosterPrototype.Data.Values.FirstOrDefault(row => row.Type == type)?.Cost ?? 0;
        if (!Money.Money.IsEnough(price)) Money.Money.Set(price);
    }
}
