namespace Game.Economy.Career;

/// <inheritdoc cref="ISkillService"/>
public sealed partial class SkillService(ResourceService resources) : ISkillService, IAutoPersistent, IResetable
{
    private readonly Subject<string> _skillUpdated = new();
    private readonly Subject<string> _skillUpdatedMax = new();
    private readonly Subject<string> _skillEnhanced = new();
    private readonly ReactiveProperty<bool> _disableSkillPurchase = new();

    // States of skills that the table no longer has stay in the save, in case a later version has them again. They add no income.
    [Persistent] private List<SkillState> _skillStates = [];
    private readonly Dictionary<string, SkillState> _statesById = [];

    public Observable<string> OnSkillUpdated => _skillUpdated;
    public Observable<string> OnSkillUpdatedMax => _skillUpdatedMax;
    public Observable<string> OnSkillEnhanced => _skillEnhanced;
    public bool TutorialAllowsSkillInteraction => true;
    public ReadOnlyReactiveProperty<bool> DisableSkillPurchase => _disableSkillPurchase;

    [Inject] private IMoneyService Money { get; set; } = null!;
    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private IGameEventsService GameEvents { get; set; } = null!;
    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    private CollectionRepository<SkillPrototype> Rows => resources.SkillsPrototype;

    private Dictionary<string, SkillPrototype[]> RowsByJob =>
        field ??= Rows.Data.Values.GroupBy(row => row.JobID).ToDictionary(job => job.Key, job => job.ToArray());

    public Task OnSaveLoaded()
    {
        IndexStates();

        GameEvents.Subscribe(GameEventType.enableBuySkillButton, () => _disableSkillPurchase.Value = false);
        GameEvents.Subscribe(GameEventType.disableBuySkillButton, () => _disableSkillPurchase.Value = true);
        GameEvents.Subscribe(GameEventType.checkEnoughMoneyForSkill, MakeFirstSkillAffordable, tutorialEvent: true);
        return Task.CompletedTask;
    }

    public Task Reset()
    {
        _skillStates.Clear();
        return OnSaveLoaded();
    }

    public IReadOnlyList<SkillPrototype> GetSkillPrototypesBy(string jobId) => RowsOf(jobId);

    public SkillState? GetStateBy(string id) => _statesById.GetValueOrDefault(id);

    public double GetSkillPrice(string id) => Rows.Get(id).PriceAt(LevelOf(id));

    public bool IsSkillUpgradePossible(string id, bool bypassPrice = false) =>
        !IsSkillMaxed(id) && (bypassPrice || Money.Money.IsEnough(GetSkillPrice(id)));

    public bool IsNeedMoneyForSkillUpgrade(SkillPrototype skill) => IsSkillUpgradePossible(skill.ID);

    public void BuySkill(string id, bool bypassPrice = false)
    {
        if (!IsSkillUpgradePossible(id, bypassPrice))
        {
            Log.Warning($"Can't upgrade {id} skill");
            return;
        }

        Money.Money.Spend(GetSkillPrice(id));
        UpgradeSkill(id);
    }

    public void UpgradeSkill(string id)
    {
        var row = Rows.Get(id);
        var state = _statesById[id];
        state.Level++;
        Rewards.Grant(nameof(KnowledgeReward), Math.Max(1, row.CapitalizationReward), RewardSource.SkillUpgrade);
        _skillUpdated.OnNext(id);
        if (state.Level == row.ProtMaxSkill) _skillUpdatedMax.OnNext(id);
        Analytics.LogSkillPurchased(id, row.JobID, row.Tier, state.Level);
    }

    public bool TryMultiplySkill(string id, float multiplier, int cryptalPrice)
    {
        if (!Money.PremiumMoney.IsEnough(cryptalPrice)) return false;

        _statesById[id].Multiplier = multiplier;
        Money.PremiumMoney.Spend(cryptalPrice);
        _skillUpdated.OnNext(id);
        _skillEnhanced.OnNext(id);
        return true;
    }

    // The level can exceed the maximum: a video grants one level more if the skill was completed while it played.
    public bool IsSkillMaxed(string id) => LevelOf(id) >= Rows.Get(id).ProtMaxSkill;

    public bool IsAllSkillResearchBy(string jobId)
    {
        foreach (var row in RowsOf(jobId))
        {
            if (!IsSkillMaxed(row.ID)) return false;
        }

        return true;
    }

    public double GetTotalSkillsBonus() => _skillStates.Sum(BonusOf);

    public double GetTotalSkillBonusBy(string id) => BonusOf(_statesById[id]);

    public string GetTotalSkillBonusStringBy(string id) => "x" + (GetTotalSkillBonusBy(id) + 1).ToShortOxaString();

    public double GetIncomeGainOfMultiplying(string id, double multiplier) =>
        GetTotalSkillBonusBy(id) * (multiplier - 1) / (1 + GetTotalSkillsBonus());

    public double GetIncomeGainOfNextLevel(string id) =>
        Rows.Get(id).BonusIncome * _statesById[id].Multiplier / (1 + GetTotalSkillsBonus());

    public float GetSkillProgress(string id) => (float)LevelOf(id) / Rows.Get(id).ProtMaxSkill;

    public string GetSkillProgressText(string id) => $"{LevelOf(id)}/{Rows.Get(id).ProtMaxSkill}";

    // The list itself stays, because a developer page may be organising it.
    private void IndexStates()
    {
        _statesById.Clear();
        _skillStates.RemoveAll(state => !_statesById.TryAdd(state.ID, state));
        foreach (var id in Rows.Data.Keys)
        {
            var untouched = new SkillState { ID = id };
            if (_statesById.TryAdd(id, untouched)) _skillStates.Add(untouched);
        }
    }

    private SkillPrototype[] RowsOf(string jobId) => RowsByJob.GetValueOrDefault(jobId, []);

    private int LevelOf(string id) => GetStateBy(id)?.Level ?? 0;

    private double BonusOf(SkillState state) => Rows.TryGet(state.ID, out var row) ? row.BonusIncome * state.Level * state.Multiplier : 0;

    private void MakeFirstSkillAffordable()
    {
        var id = Rows.Data.Keys.First();
        var price = GetSkillPrice(id);
        if (Money.Money.IsEnough(price))
        {
            Log.Info($"{nameof(SkillService)} have sufficient money to purchase {id}: {price}");
            return;
        }

        Log.Info($"{nameof(SkillService)} adding Money for {id}: {price}");
        Money.Money.Add(price);
    }
}
