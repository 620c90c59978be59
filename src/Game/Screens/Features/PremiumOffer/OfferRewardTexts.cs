namespace Game.Screens.Features.PremiumOffer;

/// <summary>How offers name what they bring.</summary>
public static class OfferRewardTexts
{
    /// <summary>"500 crystals", "Coins +40 K", "Health +100%", or the bare name of a thing.</summary>
    public static string Line(this IRewardInfo reward) => reward.StatType switch
    {
        OxaStatType.Cryptals => $"{reward.Value} {Texts.CurrencyHard}",
        OxaStatType.Other => LocalizationUtils.GetLocalizedString(reward.Name),
        _ => $"{LocalizationUtils.GetLocalizedString(reward.Name)} +{reward.AmountText()}",
    };
}
