namespace Game.Economy.Currencies;

/// <summary>The player's two currencies. Loading the save replaces both objects, so subscribe to them only afterwards.</summary>
public interface IMoneyService : IService
{
    ICurrency Money { get; }

    /// <summary>The cryptals, which the player knows as crystals.</summary>
    ICurrency PremiumMoney { get; }

    /// <summary>Whether the interface may offer to buy more cryptals.</summary>
    ReadOnlyReactiveProperty<bool> AddCryptalsEnabled { get; }
}
