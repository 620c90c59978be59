namespace Game.Monetization.Drones;

public sealed partial class DroneService : IManualPersistent
{
    private readonly List<DroneInfo> _activeDrones = [];

    public IReadOnlyList<DroneInfo> ActiveDrones => _activeDrones;
    public Type SaveType => typeof(DroneServiceSave);

    public IReadOnlyList<DroneInfo> GetActiveDrones()
    {
        ClearExpiredDrones();
        return _activeDrones;
    }

    public void Activate(DroneInfo info) => _activeDrones.AddIfNew(info);

    public object GetSave() => new DroneServiceSave
    {
        ActiveDrones = [.. _activeDrones.Select(info => new DroneInfoSave(info, info.ActivateTime.Ticks))],
        OfferWasShown = DroneHandled,
        IsFirstDrone = logic.IsFirstTimeShowing,
    };

    public void LoadSave(object save)
    {
        var saved = (DroneServiceSave)save;
        _activeDrones.Clear();
        foreach (var (info, ticks) in saved.ActiveDrones)
        {
            if (info is null || !HasGoodsInTables(info)) continue;
            info.ActivateTime = new DateTime(ticks);
            _activeDrones.Add(info);
        }

        DroneHandled = saved.OfferWasShown;
        logic.IsFirstTimeShowing = saved.IsFirstDrone;
        ClearExpiredDrones();
    }

    public void LoadDefaults() { }

    private bool HasGoodsInTables(DroneInfo info) => info.Type switch
    {
        DroneOfferType.PremiumBooster => resources.PremiumBoosterPrototype.TryGet(info.RewardId, out _),
        DroneOfferType.MoneyIAP => resources.CoinProductPrototype.TryGet(info.RewardId, out _),
        DroneOfferType.CryptalsIAP => resources.IapProductPrototype.TryGet(info.RewardId, out _),
        _ => false,
    };

    private void AgeActiveDrones(TimeSpan skipped)
    {
        foreach (var info in _activeDrones) info.ActivateTime -= skipped;
    }

    private void ClearExpiredDrones()
    {
        for (var i = _activeDrones.Count - 1; i >= 0; i--)
        {
            if (_activeDrones[i].EndTime <= LifeCycle.GameDateTime) _activeDrones.RemoveAt(i);
        }
    }
}
