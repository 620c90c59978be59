/*
 * Sends drones to the main screen and catches them. The shared base prepares the player and holds
 * Send, which takes one drone out of hiding; one scene plays the tapping game with it, the other
 * catches a series of offers and then sends one more.
 */
using Game.Screens.Features.Drones.Flight;

namespace Gallery.Scenes.Boosters;

internal abstract class DroneSceneBase : MainScreenScene
{
    protected override void Build()
    {
        base.Build();
        Advance(job: 2, attire: 1, ride: 1, house: 0, coins: 1280);
    }

    protected void Send(DroneOfferType type)
    {
        var view = World.Canvas.GetInChildren<RandomTimedOfferView>()!;
        // A drone still in view has to leave first, or the second wait would end at once on the
        // old one.
        Game.RunUntil(() => view.State == DronState.Hidden, 20);
        Game.Get<DroneService>().TryForceStartDrone(type);
        Game.RunUntil(() => view.State != DronState.Hidden);
        Game.Run(1.3);
    }
}

internal sealed class DroneGameScene : DroneSceneBase
{
    protected override IEnumerable<Step> Steps =>
    [
        new("arrives", () => Send(DroneOfferType.TapableMoney)),
        new("first tap", () => Game.Tap("Catch")),
        new("win", () =>
        {
            for (var i = 0; i < 6; i++) Game.Tap("Tapper");
        }),
    ];
}

internal sealed class DroneOffersScene : DroneSceneBase
{
    /// <summary>
    /// Both ends of the range are exclusive, so None and TapableMoney get no step here.
    /// </summary>
    protected override IEnumerable<Step> Steps =>
    [
        .. Enum.GetValues<DroneOfferType>().Where(type => type is > DroneOfferType.None and < DroneOfferType.TapableMoney)
            .Select(type => new Step($"{type}", () => Catch(type))),
        new("kept", () => Game.Escape()),
        new("the next keeps clear of them", () => Send(DroneOfferType.MoneyBooster)),
    ];

    private void Catch(DroneOfferType type)
    {
        // The window of the previous catch is closed, if it is on top, before the next drone
        // comes.
        if (Game.TopWindow == ViewType.DroneWindowView) Game.Escape();
        Send(type);
        Game.Tap("Catch");
        Game.Settle();
    }
}
