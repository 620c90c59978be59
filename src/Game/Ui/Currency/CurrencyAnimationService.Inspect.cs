/*
 * Offers a debug button for each listed counter; a click sets its animated value to 0 and requests
 * icons without a source, so they start at a random point.
 */
namespace Game.Ui.Currency;

public partial class CurrencyAnimationService : IDUVO
{
    private static OxaStatType[] Counters =>
    [
        OxaStatType.Money, OxaStatType.Knowledge, OxaStatType.Respect, OxaStatType.Cryptals, OxaStatType.Health, OxaStatType.Happiness,
    ];

    void IDUVO.Inspect()
    {
        foreach (var type in Counters)
        {
            if (!type.ToString().DuvoLabel().Click().Nl()) continue;
            GetAnimatedVaue(type).SetValue(0);
            RequestCurrencyAnimation(type);
        }
    }
}
