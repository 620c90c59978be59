using System.Globalization;

namespace Game.Screens.Features.PremiumOffer;

/// <summary>How offers name what they bring.</summary>
public static class OfferRewardTexts
{
    private const double MostCounted = 99_999;

    /// <summary>Crystals are counted one by one, for as long as the number can be read.</summary>
    public static string CountCrystals(double amount) =>
        amount <= MostCounted ? amount.ToString(CultureInfo.InvariantCulture) : amount.ToShortOxaString();

    /// <summary>"500 crystals", "Coins +40 K", "Health +100%", or the bare name of a thing.</summary>
    public static string Line(this IRewardInfo reward) => reward.StatType switch
    {
        OxaStatType.Cryptals => $"{CountCrystals(reward.Value)} {Texts.CurrencyHard}",
        OxaStatType.Other => LocalizationUtils.GetLocalizedString(reward.Name),
        _ => $"{LocalizationUtils.GetLocalizedString(reward.Name)} +{reward.AmountText()}",
    };
}
