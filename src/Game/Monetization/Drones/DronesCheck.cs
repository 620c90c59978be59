namespace Game.Monetization.Drones;

/// <summary>Every drone can come, and every tap game can be won.</summary>
public sealed class DronesCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        foreach (var (drone, check) in report.Rows(tables.DronePrototype))
        {
            check.Require(drone is { Type: not DroneOfferType.None, Weight: > 0 }, "it never comes; give it a Type and a Weight above 0");
            check.Require(drone.ActiveTimeSeconds > 0, "it is over at once; give it ActiveTimeSeconds above 0");
            var isTapGame = new DroneInfo { Prototype = drone }.IsTapGame();
            check.Require(!isTapGame || drone is { Health: > 0, Value: > 0 }, "a tap game needs Health (its taps) and Value (its prize)");
        }
    }
}
