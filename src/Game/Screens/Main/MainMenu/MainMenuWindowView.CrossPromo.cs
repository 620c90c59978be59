using Game.Screens.Features.CrossPromotion;

namespace Game.Screens.Main.MainMenu;

partial class MainMenuWindowView
{
    private const double SecondsBetweenRewardChecks = 0.5;

    private readonly CrossPromoRewardRoot _crossPromoRoot = new();
    private readonly Gate.PlexoTimeScaled _rewardCheck = new();

    [Inject] private ICrossPromoService CrossPromotion { get; set; } = null!;

    protected override void Update()
    {
        if (!_rewardCheck.TryUpdateIfTimePassed(SecondsBetweenRewardChecks)) return;
        if (ViewService.AnyPendingPopups || ViewService.AnySoftDelayTokensActive || !IsOnTop) return;
        if (CrossPromotion.TryGetReward(out var pay)) _crossPromoRoot.PlayAnimation(pay);
    }
}
