namespace Game.Screens.Features.PremiumOffer.Buttons;

/// <summary>A button in the main screen's column of offers, where the one that ends first stands first.</summary>
public interface ITimedOffer
{
    TimeSpan GetTimeleft();
}
