namespace Game.Economy.Currencies;

/// <summary>The currency of a price: coins or crystals.</summary>
public enum CurrencyType { Money = 0, Premium = 1 }
