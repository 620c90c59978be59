namespace Game.Screens.Features.PremiumOffer;

/// <summary>What an offer contains for this player: one sum of crystals, and everything else.</summary>
public sealed class OfferContents
{
    public OfferContents(IEnumerable<IReward> rewards)
    {
        var infos = rewards.Select(reward => reward.Info).OfType<IRewardInfo>().ToList();
        Crystals = infos.Where(info => info.StatType == OxaStatType.Cryptals).Sum(info => info.Value);
        Others = [.. infos.Where(info => info is ReplacedThingInfo || info.StatType != OxaStatType.Cryptals)];
    }

    /// <summary>Includes the crystals that replace things which the player already has.</summary>
    public double Crystals { get; }

    /// <summary>Includes the replaced things, because they explain the sum.</summary>
    public IReadOnlyList<IRewardInfo> Others { get; }

    /// <summary>One text for each content, the crystals first. The effect of a premium thing is on a second line.</summary>
    public IEnumerable<string> Lines
    {
        get
        {
            if (Crystals > 0) yield return $"{OfferRewardTexts.CountCrystals(Crystals)} {Texts.CurrencyHard}";
            foreach (var info in Others)
            {
                var effect = info.Effect();
                yield return effect == "" ? info.Line() : $"{info.Line()}\n{effect.Colored(Palette.Good)}";
            }
        }
    }
}
