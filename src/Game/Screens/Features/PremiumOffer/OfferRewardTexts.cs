using System.Globalization;
using Game.Screens.Features.PremiumShop;

namespace Game.Screens.Features.PremiumOffer;

/// <summary>Texts for the rewards of an offer.</summary>
public static class OfferRewardTexts
{
    private const double MostCounted = 99_999;

    /// <summary>The full number of crystals up to 99,999; above that, the short form.</summary>
    public static string CountCrystals(double amount) =>
        amount <= MostCounted ? amount.ToString(CultureInfo.InvariantCulture) : amount.ToShortOxaString();

    /// <summary>What a premium thing does, such as "income +10%"; empty for other rewards.</summary>
    public static string Effect(this IRewardInfo reward) =>
        reward is PremiumThingInfo { Thing: var thing } ? thing.DescribeEffect() : "";

    /// <summary>A line such as "Coins +40 K", "Health +100%", or just the name of an item.</summary>
    public static string Line(this IRewardInfo reward) => reward switch
    {
        ReplacedThingInfo { Thing: var thing } => Texts.UiDealOwned.F(LocalizationUtils.GetLocalizedString(thing)),
        { StatType: OxaStatType.Other } => LocalizationUtils.GetLocalizedString(reward.Name),
        _ => $"{LocalizationUtils.GetLocalizedString(reward.Name)} +{reward.AmountText()}",
    };
}
