using static Game.Monetization.Drones.DroneOfferType;

namespace Game.Monetization.Drones;

/// <summary>What drones give away: the prizes of the tap games, and the income booster.</summary>
public sealed class DroneGifts(
    ResourceService resources, IMoneyService money, IMoneyGeneratorService income, IPlayerService player, IRewardService rewards)
{
    public TimeSpan MoneyBoosterTime => TimeSpan.FromSeconds(resources.Get(Const.Settings.DroneMoneyTimeSeconds));

    public IReward CreateMoneyBooster() => rewards.CreateReward(
        nameof(MoneyBoosterReward),
        new MultData(DroneLogic.MoneyBoosterId, (int)MoneyBoosterTime.TotalMinutes, resources.Get(Const.Settings.DroneMoneyMultiplier)));

    /// <summary>Pays the prize of one win of a tap game, and returns its description in rich text.</summary>
    public (OxaStatType Stat, string Text) GrantWin(DronePrototype? game) => game?.Type switch
    {
        TapableMoney => Pay(OxaStatType.Money, money.Money, Math.Max(1, Math.Floor(income.IncomePerInterval.CurrentValue * game.Value))),
        TapableCryptals => Pay(OxaStatType.Cryptals, money.PremiumMoney, game.Value),
        TapableHealth => Raise(OxaStatType.Health, player.HealthStat, game.Value),
        TapableHappiness => Raise(OxaStatType.Happiness, player.HappinessStat, game.Value),
        _ => (OxaStatType.Money, "?"),
    };

    private static (OxaStatType, string) Pay(OxaStatType type, ICurrency currency, double amount)
    {
        currency.Add(amount);
        return (type, amount.ToShortOxaString() + type.Tag());
    }

    private static (OxaStatType, string) Raise(OxaStatType type, PlayerStat stat, double fraction)
    {
        stat.Fraction += (float)fraction;
        return (type, $"{(fraction * 100).RoundDown()}%{type.Tag()}");
    }
}
