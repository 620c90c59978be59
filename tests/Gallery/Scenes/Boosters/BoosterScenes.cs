/*
 * Shows boosters, video adverts and offers within the running game that MainScreenScene provides.
 * Steps either tap controls by name, as a player would, or call services directly to reach a state
 * quickly. Each override of Build calls the base first, because the lines after it need the game.
 * Most steps build on the state that the previous one left, so their order matters.
 */
using Game.Screens.Features.Videos;
using Game.Screens.Features.VideoOffers;

namespace Gallery.Scenes.Boosters;

internal sealed class BoosterShopScene : MainScreenScene
{
    /// <summary>
    /// The start of the path to one booster's cell; the steps append the name of the button in it.
    /// </summary>
    private const string Teeth = "[CELL] healthbooster.it.whitenyourteeth";

    /// <summary>
    /// "lengthen" taps a button in the same cell from which "buy" has just bought.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        new("buy", () => Game.Tap($"{Teeth}/Buy")),
        new("lengthen", () =>
        {
            Game.Run(0.5);
            Game.Tap($"{Teeth}/Lengthen");
            Game.Run(8);
        }),
        new("happiness", () => Game.Tap("HappinessTab")),
    ];

    protected override void Build()
    {
        base.Build();
        // Sets progress and coins before the shop is opened, so the shop shows them from the
        // start.
        Advance(job: 1, attire: 1, ride: 1, house: 0, coins: 1280);
        Game.Tap("Boosters");
        Game.Settle();
    }
}

internal sealed class BoosterShopEmptyScene : MainScreenScene
{
    protected override TestSetup Setup => TestSetup.Quiet("booster");

    protected override void Build()
    {
        base.Build();
        // Opens the window by its view type, without a tap on the main screen.
        Game.Open(ViewType.BoosterShopWindowView);
    }
}

internal sealed class VideoScene : MainScreenScene
{
    /// <summary>
    /// A chain: "play" taps an offer and lets its video run, and "wait" must close that video
    /// before it can tap the next offer.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        new("play", () =>
        {
            Game.Run(2);
            Game.Tap("SpreadOffer");
            Game.Run(1);
        }),
        new("wait", () =>
        {
            Game.Video.Close();
            Game.Step(3);
            Game.Tap("IncomeOffer");
        }),
        new("plain wait", () =>
        {
            // The window is only visible while the next video is loading, because the video would cover it.
            Game.RunUntil(() => Game.Video.IsPlaying.CurrentValue);
            Game.Video.Close();
            Game.Step(3);
            // The reward is ignored, since only the loading state matters. The step's 0 seconds
            // take the picture at once, before the video can cover the window.
            Game.Get<IAdService>().TryShowAdVideoAndGiveReward(AdPlacement.TimeSkip, _ => { });
            Game.Open(ViewType.AdWindowView);
        }, 0),
    ];
}

internal sealed class AdvertsScene : MainScreenScene
{
    /// <summary>
    /// Makes one step per advert, all with the same name; the number from the range is not used.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
        Enumerable.Range(1, SimulatedVideoPlayer.AdvertCount).Select(_ => new Step("next", PlayNext));

    private void PlayNext()
    {
        // Closes the advert of the previous step first, then lets the next one load before it is
        // shown.
        Game.Video.Close();
        Game.LetVideoLoad();
        Game.Video.ShowRewardedAd(null);
    }
}

internal sealed class SessionPopupScene : MainScreenScene
{
    protected override void Build()
    {
        base.Build();
        Game.Open(new SessionDurationPopupView.Data());
    }
}

internal sealed class VideoOffersScene : MainScreenScene
{
    private MultOfferView _band = null!;

    protected override IEnumerable<Step> Steps =>
    [
        new("running", () => Game.Get<IOfferService>().GrantOffer(OfferType.moneyMult)),
        new("used up", () =>
        {
            // Grants the offer until the service reports none left. The loop ends only because
            // grants use the offer up.
            var offers = Game.Get<IOfferService>();
            while (offers.IsOfferAvailable(OfferType.moneyMult)) offers.GrantOffer(OfferType.moneyMult);
            Game.Run(1);
        }),
        new("huge amounts", () =>
        {
            Game.Money.Set(1e15);
            // Steps frame by frame until the timed spread offer carries a money reward, as it may
            // hold another kind at first. The offer must exist throughout, since a null would
            // throw.
            var offers = Game.Get<IOfferService>();
            while (offers.GetOffer(OfferType.spread, OfferGetType.timed)!.Reward is not MoneyRewardSpreaded) Game.Step();
            Game.Run(1);
        }),
    ];

    protected override void Build()
    {
        base.Build();
        // One low and one high value, set before the views are created, so the two boost offers
        // appear in different states.
        Player.HealthStat.Fraction = 0.3f;
        Player.HappinessStat.Fraction = 0.8f;
        Show(new Column
        {
            Place = Place.Centre(1008, y: -80),
            Components = [new Card()],
            Padding = Space.L,
            Gap = Space.L,
            Children = [_band = new MultOfferView(), new HealthBoostOfferView(), new HappinessBoostOfferView()],
        });
        // Filled only once it is in the world, which is why the collection above also stores it in
        // _band.
        _band.Fill(OfferType.moneyMult, new ViewContext(null));
    }
}
