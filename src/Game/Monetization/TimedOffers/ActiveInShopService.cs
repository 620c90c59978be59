using System.Diagnostics.CodeAnalysis;

namespace Oxa.IsActiveInShop;

/// <summary>The saved states of all offers.</summary>
public sealed record ActiveInShopServiceSave(List<ActiveProductSave>? ProductSaves);

/// <inheritdoc cref="IActiveInShopService"/>
public sealed partial class ActiveInShopService(ResourceService resources, IActiveInShopStateFactory states, IShopTriggerFactory triggers)
    : IActiveInShopService, IResourceDependency, IManualPersistent, IResetable
{
    private readonly OrderedDictionary<string, ActiveProductStateBase> _states = [];

    public ReactiveProperty<int> Version { get; } = new();

    public Subject<ActiveProductStateBase> StatusChanged { get; } = new();
    public Type SaveType => typeof(ActiveInShopServiceSave);

    public List<ActiveProductStateBase> GetActiveStates() => [.. _states.Values.Where(state => state.IsActive())];

    public int CountActive(Func<ActiveProductStateBase, bool> filter)
    {
        var count = 0;
        foreach (var (_, state) in _states)
        {
            if (state.IsActive() && filter(state)) count++;
        }

        return count;
    }

    public bool TryGetState(string id, [NotNullWhen(true)] out ActiveProductStateBase? state) => _states.TryGetValue(id, out state);

    public bool ShowOfferOnMainScreen(string id) =>
        id is RowIds.Offers.GiftHorse or RowIds.Offers.SuspiciousSuitcase or RowIds.Offers.DiscoInsurance;

    /// <summary>Makes every running timed offer end sooner.</summary>
    public void SkipTime(TimeSpan span)
    {
        foreach (var state in _states.Values.OfType<TimedProductState>()) state.SkipFor(span);
        Version.Value++;
    }

    public Task OnResourceLoaded() => RecreateStates();

    public Task Reset() => RecreateStates();

    public object GetSave() => new ActiveInShopServiceSave([.. _states.Values.Select(state => state.GetSave())]);

    public void LoadSave(object save)
    {
        foreach (var saved in (((ActiveInShopServiceSave)save).ProductSaves ?? []).DistinctBy(saved => saved.Id))
        {
            if (TryGetState(saved.Id, out var state)) state.Load(saved);
        }
    }

    public void LoadDefaults() { }

    private Task RecreateStates()
    {
        _states.Clear();
        foreach (var row in resources.IsActiveInShopPrototype.Data.Values)
        {
            try
            {
                var state = states.Create(row.Type);
                state.Init(row, triggers);
                _states[row.ID] = state;
            }
            catch (Exception exception)
            {
                Log.Error($"_shopStateFactory Factory failed to create {row.Type}");
                Log.Exception(exception);
            }
        }

        return Task.CompletedTask;
    }
}
