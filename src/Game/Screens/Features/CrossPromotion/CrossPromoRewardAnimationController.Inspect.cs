/*
 * Adds debug controls that rewind the delivery, change its coin delay and play it.
 */
namespace Game.Screens.Features.CrossPromotion;

public sealed partial class CrossPromoRewardAnimationController : IDUVO
{
    private const double TestReward = 100;

    [Inject] private IMoneyService Money { get; set; } = null!;

    void IDUVO.Inspect()
    {
        if ("Set Initial Position".DuvoLabel().Click().Nl()) SetToInitialPosition();
        "Coin Animation Delay".DuvoLabel().Edit(ref _coinAnimationDelay, 0, 5).Nl();
        // Adds 100 to the player's money when the coins start to fly.
        if ("Test Play".DuvoLabel().Click().Nl()) Play(() => Money.Money.Add(TestReward));
    }
}
