using Game.Screens.Main.IncomeDetails;

namespace Gallery.Scenes.Popups;

/// <summary>The three tabs of the income details, with boosters and without.</summary>
internal sealed class IncomeDetailsScene : MainScreenScene
{
    protected override IEnumerable<Step> Steps =>
    [
        new("health without boosters", () => Game.Tap("HealthTab")),
        new("happiness", () =>
        {
            Boost(BoosterType.Happiness, 0.04, RewardSource.Shop, minutes: 95);
            Boost(BoosterType.Happiness, -0.01, RewardSource.Drone, minutes: 8);
            Game.Tap("HappinessTab");
        }),
        new("boosters", () => Game.Tap("Boosters/Header")),
        new("income offers used up", () =>
        {
            var offers = Game.Get<IOfferService>();
            while (offers.IsOfferAvailable(OfferType.moneyMult)) offers.GrantOffer(OfferType.moneyMult);
            Game.Tap("MoneyTab");
        }),
        new("very rich", () => Boost(BoosterType.MoneyIncomeMult, 1e10, RewardSource.Achivement)),
    ];

    protected override void Build()
    {
        base.Build();
        Advance(job: 2, attire: 2, ride: 1, house: 1, coins: 1280);
        Boost(BoosterType.MoneyIncomeMult, 2, RewardSource.Offer, minutes: 13);
        Boost(BoosterType.MoneyIncomeMult, 1.25, RewardSource.WoolbookStory, minutes: 186);
        Boost(BoosterType.MoneyIncomeMult, 1.1, RewardSource.Premium);
        Boost(BoosterType.HealthDeclineMult, 0.8, RewardSource.Premium);
        Boost(BoosterType.HealthDeclineMult, 0.9, RewardSource.WoolbookStory, minutes: 186);
        Game.Open(new MoneyTimeDetails.Data());
    }

    private void Boost(BoosterType type, double value, RewardSource source, int minutes = 0) =>
        Game.AddBooster(type, value, minutes == 0 ? null : TimeSpan.FromMinutes(minutes), source);
}
