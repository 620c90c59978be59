namespace Game.Screens.Features.PremiumShop;

/// <summary>Builds the text with a premium item's effect.</summary>
public static class PremiumEffects
{
    /// <summary>The effect, or an empty text if the table of texts has none for this item.</summary>
    public static string DescribeEffect(this PremiumBoosterPrototype item)
    {
        var text = new LocalizationConst($"{item.ID}.effect");
        return item.Rewards is [var first, ..] && LocalizationUtils.HasKey(text.Key) ? text.F(first.Value) : "";
    }
}
