/*
 * Adds a debug view of whether a delivery runs, and a button that starts one and pays 200.
 */
namespace Game.Screens.Features.CrossPromotion;

public sealed partial class CrossPromoRewardRoot : IDUVO
{
    private const double TestReward = 200;

    [Inject] private IMoneyService Money { get; set; } = null!;

    void IDUVO.Inspect()
    {
        // A token that is still set but disposed means the last delivery has ended.
        var isPlaying = _token is { IsDisposed: false };
        $"Is playing: {isPlaying}".DuvoLabel().Nl();
        if (!isPlaying && "Test Instantiate & Play".DuvoLabel().Click().Nl()) PlayAnimation(() => Money.Money.Add(TestReward));
    }
}
