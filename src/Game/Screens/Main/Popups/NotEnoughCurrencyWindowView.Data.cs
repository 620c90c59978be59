namespace Game.Screens.Main.Popups;

/// <summary>What a price is in: coins or crystals.</summary>
public enum CurrencyType { Money = 0, Premium = 1 }

partial class NotEnoughCurrencyWindowView
{
    /// <summary>Asks for the popup that tells what is missing for a purchase.</summary>
    public sealed class Data(CurrencyType currencyType, double count) : ViewShowRequest
    {
        public override ViewType ViewType => ViewType.NotEnoughCurrencyWindowView;
        public override bool InitiatedByPlayerInput { get; set; } = true;
        public CurrencyType CurrencyType => currencyType;

        /// <summary>The full price of what was to be bought.</summary>
        public double Count => count;
    }
}
