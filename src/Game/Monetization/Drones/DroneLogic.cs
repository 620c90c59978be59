using System.Diagnostics.CodeAnalysis;
using Game.Analytics.Sinks;
using static Game.Monetization.Drones.DroneOfferType;

namespace Game.Monetization.Drones;

/// <summary>Chooses what the next drone carries: something that the player can use right now.</summary>
public sealed class DroneLogic(
    ResourceService resources,
    IPlayerService player,
    IJobsService jobs,
    IBoosterService boosters,
    IPremiumShopService premiumShop,
    IShopService shop,
    BootstrapConfig config,
    ISkylineSdk crashReports)
{
    public const string MoneyBoosterId = "drone.mult.reward";

    private const int MinLevelForPremiums = 3;
    private const double TapGameMaxFraction = 0.9;

    public bool IsFirstTimeShowing { get; set; } = true;

    /// <summary>If set, no more drones with money packs come until the game is restarted.</summary>
    public bool CoinIapPurchased { get; set; }

    /// <summary>If set, no more drones with packs of cryptals come until the game is restarted.</summary>
    public bool CryptalsIapPurchased { get; set; }

    /// <summary>What the next drone may carry, before the offers that are already active are left out.</summary>
    public IEnumerable<DroneOfferType> PossibleTypes => IsFirstTimeShowing ? GetFirstPool() : GetAvailableDroneTypesPool();

    private IEnumerable<PremiumBoosterPrototype> UnsoldPremiums =>
        resources.PremiumBoosterPrototype.Data.Values.Where(row => !premiumShop.IsBought(row.ID));

    private IEnumerable<PremiumBoosterPrototype> PossiblePremiums =>
        UnsoldPremiums.Where(row => row.ID != RowIds.PremiumBoosters.CryptoCat);

    private IEnumerable<RespectBoosterPrototype> UnboughtItems =>
        resources.RespectBoostersPrototype.Data.Values.Where(row => !shop.IsBought(row));

    public bool TryGetRandomDroneToShow(IEnumerable<DroneOfferType> alreadyActivated, bool mainHasBeenShown, out DroneOfferType type)
    {
        type = None;
        if (!mainHasBeenShown) return false;

        var pool = PossibleTypes.Except(alreadyActivated).ToList();
        var rows = resources.DronePrototype.Data.Values.Where(row => pool.Contains(row.Type)).ToList();
        if (rows.Count == 0) return false;

        type = rows.GetRandomByWeight(row => row.Weight)!.Type;
        return true;
    }

    /// <summary>The offer of a drone of this row; null when there is nothing that it could bring.</summary>
    public DroneInfo? CreateInfoBy(DronePrototype row)
    {
        if (row.Type is MoneyBooster or None) Log.Info($"Unhandled DroneType {row.Type}, setting empty id");
        var rewardId = row.Type switch
        {
            HealthBooster => TryGetBooster(BoosterType.Health, out var booster) ? booster.ID : null,
            HappinessBooster => TryGetBooster(BoosterType.Happiness, out var booster) ? booster.ID : null,
            PremiumBooster => PossiblePremiums.ToList().GetRandom()?.ID,
            MoneyIAP => PackForTwoCheapest(IAPType.coin, UnboughtItems.Select(item => (double)item.RBCost)),
            CryptalsIAP => PackForTwoCheapest(IAPType.premiumBooster, UnsoldPremiums.Select(premium => premium.Cost)),
            _ => null,
        };
        var info = new DroneInfo { Prototype = row, RewardId = rewardId };
        if (rewardId is not null || row.Type is MoneyBooster or None || info.IsTapGame()) return info;

        crashReports.RecordNonFatal($"Getting drone offer of type {row.Type} failed");
        return null;
    }

    /// <summary>Whether the player has bought the drone's premium item elsewhere.</summary>
    public bool IsOwned(DroneInfo offer) => offer.Type == PremiumBooster && premiumShop.IsBought(offer.RewardId!);

    /// <summary>The best quick booster that the player's jobs have opened, unless it is running already.</summary>
    public bool TryGetBooster(BoosterType type, [NotNullWhen(true)] out BoosterPrototype? highestAvailable)
    {
        var longest = resources.Get(Const.Settings.DroneBoosterMinTimeCycles);
        highestAvailable = resources.BoosterPrototype.Data.Values
            .Where(row => row.Type == type && row.TimeCycles <= longest && jobs.IsJobUnlocked(row.JobRequired))
            .MaxBy(row => row.Tier);
        return highestAvailable is not null && !boosters.TryGet(highestAvailable.ID, type, out _);
    }

    private IEnumerable<DroneOfferType> GetFirstPool()
    {
        var pool = GetBoosterPool(resources.Get(Const.Settings.DroneFirstMaxHealth), resources.Get(Const.Settings.DroneFirstMaxHappiness));
        return pool.Any() ? pool : GetAvailableDroneTypesPool();
    }

    private IEnumerable<DroneOfferType> GetAvailableDroneTypesPool() =>
    [
        .. GetBoosterPool(resources.Get(Const.Settings.DroneMaxHealth), resources.Get(Const.Settings.DroneMaxHappiness)),
        .. GetShoppingPool(),
        .. config.TapMiniGame ? GetTapGamePool() : [],
    ];

    private IEnumerable<DroneOfferType> GetBoosterPool(double maxHealth, double maxHappiness)
    {
        if (player.HealthStat.Fraction < maxHealth && TryGetBooster(BoosterType.Health, out _)) yield return HealthBooster;
        if (player.HappinessStat.Fraction < maxHappiness && TryGetBooster(BoosterType.Happiness, out _)) yield return HappinessBooster;
    }

    private IEnumerable<DroneOfferType> GetShoppingPool()
    {
        if (!boosters.TryGet(MoneyBoosterId, BoosterType.MoneyIncomeMult, out _)) yield return MoneyBooster;
        if (player.Level.CurrentValue >= MinLevelForPremiums && PossiblePremiums.Any()) yield return PremiumBooster;
        if (!CoinIapPurchased && UnboughtItems.Count() >= 2) yield return MoneyIAP;
        if (!CryptalsIapPurchased) yield return CryptalsIAP;
    }

    private IEnumerable<DroneOfferType> GetTapGamePool()
    {
        yield return TapableCryptals;
        if (player.HappinessStat.Fraction < TapGameMaxFraction) yield return TapableHappiness;
        if (player.HealthStat.Fraction < TapGameMaxFraction) yield return TapableHealth;
        yield return TapableMoney;
    }

    /// <summary>The smallest pack that pays for the two cheapest things which the player does not have yet.</summary>
    private string? PackForTwoCheapest(IAPType packs, IEnumerable<double> costs)
    {
        var needed = costs.Order().Take(2).Sum();
        return resources.ProductsOf(packs).FirstOrDefault(pack => pack.Amount >= needed)?.ID;
    }
}
