namespace Game.Screens.Features.PremiumShop;

/// <summary>The line that tells what a premium thing does.</summary>
public static class PremiumEffects
{
    /// <summary>Empty for a thing without such a text.</summary>
    public static string DescribeEffect(this PremiumBoosterPrototype thing)
    {
        var text = new LocalizationConst($"{thing.ID}.effect");
        return thing.Rewards is [var first, ..] && LocalizationUtils.HasKey(text.Key) ? text.F(first.Value) : "";
    }
}
