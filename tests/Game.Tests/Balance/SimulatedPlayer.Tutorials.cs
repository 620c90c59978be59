namespace Game.Tests.Balance;

// The purchases, gifts and durations of the tutorials.
internal sealed partial class SimulatedPlayer
{
    private const double TutorialSeconds = 40;

    private void FollowFirstTutorial()
    {
        DoTask();
        Wait(TutorialSeconds);
        TakeNextJob();
        Skills.BuySkill("1", bypassPrice: true);
        Wait(TutorialSeconds);
        DoTask();
        DoTask();
        BuyItem(CheapestItem()!);
        Wait(TutorialSeconds);
        Events.Invoke(GameEventType.generateTutorialGoals);
    }

    private void FollowBoosterTutorial()
    {
        Wait(TutorialSeconds);
        Events.Invoke(GameEventType.checkEnoughMoneyForBooster);
        BoosterShop.TryBuy(BoosterShop.OnSale(BoosterType.Health).First());
    }

    private void FollowCatTutorial()
    {
        Wait(TutorialSeconds / 2);
        Events.Invoke(GameEventType.addCryptalsForCat);
        PremiumShop.Buy(Tables.PremiumBoosterPrototype.Get(RowIds.PremiumBoosters.CryptoCat));
    }
}
