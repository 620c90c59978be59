using System.Collections;

namespace Game.Screens.Features.PremiumShop;

/// <summary>One premium item with its effect, and its price or a note that the player owns it.</summary>
public sealed partial class StuffShopViewCell : InnerViewGeneric<PremiumBoosterPrototype>
{
    [Inject] private IOxaSpriteService Sprites { get; set; } = null!;
    [Inject] private IPremiumShopService PremiumShop { get; set; } = null!;
    [Inject] private ISoundService Sounds { get; set; } = null!;
    [Inject] private ITutorialService Tutorials { get; set; } = null!;

    public IEnumerator PurchaseAnimationCoro(Action onDone)
    {
        BuyButton.Interactable = false;
        _notificationIcon.Active = false;
        Sounds.PlayOneShot(CommonSounds.PremiumStuff);
        Sparkle(_sparklesBehind, "gather");
        yield return Wait.Seconds(0.5f);

        Sparkle(_sparklesInFront, "burst");
        _picture.Picture.GameObject.Jump();
        _boughtContent.Active = true;
        BuyButton.Play(canPlayAgain: true);
        Collector.Add(Tween.Run(this, 0.5f, share => _buttonFade.Alpha = 1 - share).Eased(Ease.InCubic));
        Sounds.PlayOneShot(CommonSounds.Gems);
        yield return Wait.Seconds(1);

        BuyButton.Active = false;
        onDone();
    }

    protected override void FillInternal(PremiumBoosterPrototype data, ViewContext context)
    {
        Name = data.ID;
        _tutorialTarget.TutorialId = TutorialTarget.None;
        _buttonTutorialTarget.TutorialId = TutorialTarget.None;
        if (data.ID == RowIds.PremiumBoosters.CryptoCat) FillCryptoCatCell();
        _name.Words = new LocalizationConst(data.Name);
        _desc.Words = new LocalizationConst(data.Desc);
        ShowEffect(data);
        OnStateChanged(data);
        _sparklesBehind.Active = false;
        _sparklesInFront.Active = false;
        context += Sprites.SetSprite(_picture.Picture, data);
    }

    private static void Sparkle(Puppet rig, string clip)
    {
        rig.Active = true;
        rig.PlayOnce(clip, fromSetupPose: true);
    }

    private static string IconOf(string rewardType) => rewardType switch
    {
        nameof(MinPotHealthReward) or nameof(HealthDeclineRateReward) => "health",
        nameof(MinPotHappinessReward) or nameof(HappinessDeclineRateReward) => "happiness",
        nameof(KnowledgeReward) => "bag",
        nameof(RespectAddedReward) => "respect_up",
        nameof(AttireCostReward) => "shirt",
        nameof(RideCostReward) => "car",
        nameof(RealEstateCostReward) => "home",
        nameof(PremiumPassiveIncomeCapModifierReward) => "time",
        _ => "coin_up",
    };

    private void ShowEffect(PremiumBoosterPrototype item)
    {
        _effect.Text = item.DescribeEffect();
        _effect.Active = _effect.Text != "";
        if (_effect.Active) _effect.Icon.Key = IconOf(item.Rewards[0].Type);
    }

    private void FillCryptoCatCell()
    {
        _tutorialTarget.TutorialId = "premiumShopWindowView.cryptoCat";
        _buttonTutorialTarget.TutorialId = "premiumShopWindowView.cryptoCatButton";
        Active = Tutorials.IsFinished(RowIds.Tutorials.CryptoCat) || Tutorials.TutorialInProgress == RowIds.Tutorials.CryptoCat;
    }

    private void OnStateChanged(PremiumBoosterPrototype item)
    {
        _boughtContent.Active = PremiumShop.IsBought(item.ID);
        BuyButton.Active = !_boughtContent.Active;
        BuyButton.Fill(item.Cost);
        _buttonFade.Alpha = 1;
        _notificationIcon.Active = PremiumShop.IsBuyPossible(item);
        BuyButton.Button.Kind = _notificationIcon.Active ? ButtonType.Purchase : ButtonType.Disabled;
    }
}
