namespace Game.Screens.Features.PremiumOffer.Buttons;

/// <summary>A button in the main screen's column of timed offers. The column is sorted by remaining time, shortest first.</summary>
public interface ITimedOffer
{
    TimeSpan GetTimeleft();
}
