using System.Diagnostics.CodeAnalysis;

namespace Game.Economy.Boosters;

/// <summary>The boosters of one type, in the order they were added, and their merged value.</summary>
public sealed partial class BoostCollection(BoostCollection.BoostMergeType mergeType)
{
    private readonly List<BoosterStateBase> _boosts = [];
    private double? _cachedValue;

    /// <summary>How the values of several boosters become one.</summary>
    public enum BoostMergeType
    {
        Sum = 0,
        Mult = 1,
    }

    public double GetValue() => _cachedValue ??= Merge();

    /// <summary>Makes the next <see cref="GetValue"/> merge the boosters again.</summary>
    public void Update() => _cachedValue = null;

    public void Add(BoosterStateBase state)
    {
        _boosts.Add(state);
        Update();
    }

    public bool TryGetBoost(string id, [NotNullWhen(true)] out BoosterStateBase? state)
    {
        foreach (var boost in _boosts)
        {
            if (boost.Id != id) continue;
            state = boost;
            return true;
        }

        state = null;
        return false;
    }

    /// <summary>Removes the boosters that ended before <paramref name="now"/>, and returns whether there were any.</summary>
    public bool ClearExpired(long now)
    {
        var count = _boosts.Count;
        for (var i = count - 1; i >= 0; i--)
        {
            if (_boosts[i] is TimerBoosterState { EndTime: > 0 } timed && timed.EndTime < now) _boosts.RemoveAt(i);
        }

        Update();
        return _boosts.Count < count;
    }

    public void ClearAll()
    {
        _boosts.Clear();
        Update();
    }

    public IEnumerable<TimerBoosterState> GetTimedBoosterStates() => _boosts.OfType<TimerBoosterState>();

    public IEnumerable<BoosterData> GetDatas() => _boosts.Select(boost => new BoosterData
    {
        ExpirationTime = boost is TimerBoosterState timed ? timed.EndTime : DateTime.MaxValue.Ticks,
        Value = boost.Value,
        Source = boost.Source,
        DescriptionId = BoosterData.DescriptionIdOf(boost.Source),
    });

    public void SkipTime(long ticks)
    {
        foreach (var timed in GetTimedBoosterStates()) timed.SubstractTime(ticks);
    }

    public BoostCollectionSave GetSave()
    {
        var saved = new Dictionary<string, BoosterStateBaseSave?>(_boosts.Count);
        var counters = new Dictionary<string, int>();
        foreach (var boost in _boosts)
        {
            var key = boost.Id;
            while (saved.ContainsKey(key))
            {
                counters[boost.Id] = counters.GetValueOrDefault(boost.Id) + 1;
                key = boost.Id + counters[boost.Id];
            }
            saved[key] = boost.GetSave();
        }

        return new BoostCollectionSave { Boosts = saved };
    }

    /// <summary>Returns false when a saved booster had to be left out.</summary>
    public bool Load(BoostCollectionSave? save, CollectionRepository<BoosterPrototype> prototypes)
    {
        ClearAll();
        foreach (var (_, saved) in save?.Boosts ?? [])
        {
            if (saved is null || BoosterKinds.Create(saved.Type) is not { } boost)
            {
                Log.Error($"Type: {saved?.Type} not exist");
                continue;
            }

            if (mergeType == BoostMergeType.Mult && saved.Value < 0)
            {
                Log.Error($"The booster {saved.Id} is left out: its factor {saved.Value} would turn the amount negative");
                continue;
            }

            boost.Load(saved);
            if (boost is IPrototypedBooster prototyped && prototypes.TryGet(boost.Id, out var prototype)) prototyped.Init(prototype);
            Add(boost);
        }

        return _boosts.Count == (save?.Boosts?.Count ?? 0);
    }

    private double Merge()
    {
        var merged = mergeType == BoostMergeType.Sum ? 0.0 : 1.0;
        foreach (var boost in _boosts) merged = mergeType == BoostMergeType.Sum ? merged + boost.Value : merged * boost.Value;
        return merged;
    }
}
