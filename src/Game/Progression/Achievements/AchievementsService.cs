using System.Diagnostics.CodeAnalysis;
using Game.Screens.Features.PhotoFeed;

namespace Game.Progression.Achievements;

/// <inheritdoc cref="IAchievementsService"/>
public sealed partial class AchievementsService(ResourceService resources, IAchievementFactory factory, INameGenerator names)
    : IAchievementsService, IManualPersistent, IAutoPersistent, IResourceDependency, ISecondResetable
{
    // Lets the achievements that are completed together at the start of a run share one banner.
    private const int PassesBeforeFirstBanner = 2;

    private readonly OrderedDictionary<string, AchievementStateBase> _states = [];
    private readonly Subject<string> _unlocked = new();
    [Persistent] private List<string> _displayedAchievements = [];
    [Persistent] private List<string> _grantedRewards = [];
    [Persistent] private WoolTypedView.Tab _currentTab = WoolTypedView.Tab.Achivements;
    private List<string> _waiting = [];
    private PortraitGenerator _portraits = null!;
    private int _passesWithWaiting;
    private int _stateIndex;

    public int EventsTotal => _states.Count;

    public int EventsCompleted => _states.Values.Count(state => state.IsCompleted);

    public IReadOnlyDictionary<string, AchievementStateBase> AllEvents => _states;

    public bool AlertAchievementShown { get; set; } = true;

    public WoolTypedView.Tab CurrentTab { get => _currentTab; set => _currentTab = value; }

    public Observable<string> AchievementUnlocked => _unlocked;

    public Type SaveType => typeof(AchievementsServiceSave);

    [Inject] private BootstrapConfig Config { get; set; } = null!;
    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private IGameStateService GameState { get; set; } = null!;
    [Inject] private IRewardService Rewards { get; set; } = null!;
    [Inject] private ISaveService Saves { get; set; } = null!;

    public List<AchievementStateBase> GetOrderedAchievements() =>
    [
        .. _states.Values.Where(state => state.IsCompleted).OrderByDescending(state => state.ReceivedTime),
        .. _states.Values.Where(state => !state.IsCompleted),
    ];

    public double GetUnannouncedGift(OxaStatType stat) => _waiting
        .SelectMany(id => _states[id].Prototype.Rewards)
        .Select(Rewards.CreateReward)
        .OfType<IOxaReward>()
        .Where(reward => reward.OxaStat == stat)
        .Sum(reward => reward.Info?.Value ?? 0);

    public bool TryGetNotificationRequest([NotNullWhen(true)] out NotificationRequest.Achivement? request)
    {
        request = null;
        if (_passesWithWaiting < PassesBeforeFirstBanner || _waiting.Count == 0) return false;
        request = new(_waiting);
        _displayedAchievements.AddRange(_waiting);
        _waiting = [];
        return true;
    }

    public Task OnResourceLoaded()
    {
        _portraits = PortraitGenerator.FromSettings(resources);
        return Task.CompletedTask;
    }

    public object GetSave() => new AchievementsServiceSave { Saves = [.. _states.Values.Select(state => state.GetSave())] };

    public void LoadDefaults()
    {
        _states.Clear();
        foreach (var row in resources.AchievementPrototype.Data.Values)
        {
            if (factory.Create(row.Type) is not { } state) continue;
            state.Init(row, names, _portraits);
            _states.Add(row.ID, state);
        }
    }

    public void LoadSave(object save)
    {
        LoadDefaults();
        foreach (var saved in ((AchievementsServiceSave)save).Saves)
        {
            if (_states.TryGetValue(saved.ID, out var state))
            {
                state.Load(saved);
                continue;
            }
            Log.Error($"{saved.ID} is not ins Achivements List");
            Saves.ReportLoss();
        }
    }

    public Task OnSaveLoaded()
    {
        foreach (var state in _states.Values)
        {
            if (state.IsCompleted) TryGrant(state);
            else Log.Guard(state.BindUpdate, state.Prototype.ID);
        }
        LifeCycle.UpdateStream.Subscribe(_ => CheckNextState());
        return Task.CompletedTask;
    }

    public Task Reset()
    {
        foreach (var state in _states.Values) Log.Guard(state.Reset, state.Prototype.ID);
        _displayedAchievements = [];
        _grantedRewards = [];
        _waiting = [];
        return Task.CompletedTask;
    }

    // One achievement a frame, so that the cost of a frame does not grow with the table.
    private void CheckNextState()
    {
        if (_states.Count == 0 || GameState.CurrentGameState != typeof(GameplayGameState)) return;
        var (id, state) = _states.GetAt(_stateIndex);
        _stateIndex = (_stateIndex + 1) % _states.Count;
        if (_stateIndex == 0 && _waiting.Count > 0) _passesWithWaiting++;
        if (!state.IsCompleted || _displayedAchievements.Contains(id) || _waiting.Contains(id)) return;

        _waiting.Add(id);
        AlertAchievementShown = false;
        _unlocked.OnNext(id);
        TryGrant(state);
    }

    private void TryGrant(AchievementStateBase state)
    {
        var row = state.Prototype;
        if (!Config.AchivementRewards || row.Rewards.Count == 0 || _grantedRewards.Contains(row.ID)) return;
        _grantedRewards.Add(row.ID);
        Rewards.Grant(row.Rewards, RewardSource.Achivement);
    }
}
