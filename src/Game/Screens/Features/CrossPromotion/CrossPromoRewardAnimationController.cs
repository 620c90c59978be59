using System.Collections;

namespace Game.Screens.Features.CrossPromotion;

/// <summary>Animates a drone that flies in, drops coins from its parcel and leaves.</summary>
public sealed partial class CrossPromoRewardAnimationController : GameBehaviour
{
    private const string Clip = "deliver";
    private const float SecondsAfterCoins = 3;

    private float _coinAnimationDelay = 1.5f;
    private readonly Puppet _drone = new("drone") { Name = "Drone", Place = Place.Centre(496, 384, y: 260) };

    [Inject] private OxaCurrencyAnimationService Flights { get; set; } = null!;

    /// <summary>Plays the delivery. <paramref name="onFinished"/> runs when the coins start to fly, before the routine ends.</summary>
    public Routine Play(Action onFinished)
    {
        SetToInitialPosition();
        return StartRoutine(Steps(onFinished));
    }

    /// <summary>Freezes the drone in its first pose, outside the screen.</summary>
    public void SetToInitialPosition()
    {
        StopRoutines();
        Active = true;
        _drone.Play(Clip);
        _drone.Apply();
        _drone.IsFrozen = true;
    }

    protected override GameObject Layout()
    {
        _drone.SetSkin("coin_boost");
        return new("Delivery") { Children = [_drone] };
    }

    private IEnumerator Steps(Action onFinished)
    {
        _drone.IsFrozen = false;
        yield return Wait.Seconds(_coinAnimationDelay);
        Flights.RequestCurrencyAnimation(OxaStatType.Money, _drone);
        onFinished();
        yield return Wait.Seconds(SecondsAfterCoins);
        Active = false;
    }
}
