/*
 * Runs one delivery at a time as a routine that creates the drone, waits for it to leave and
 * destroys it. The popup token doubles as the sign that a delivery is running.
 */
using System.Collections;

namespace Game.Screens.Features.CrossPromotion;

/// <summary>Plays the delivery of a reward from another game. Until it ends, taps are blocked and popups wait.</summary>
public sealed partial class CrossPromoRewardRoot : GameBehaviour
{
    private readonly GameObject _raycastBlocker = new("Blocker") { Active = false, Components = [new HitArea()] };
    private DelayToken? _token;

    public void PlayAnimation(Action onFinished)
    {
        // The field is not cleared after a delivery, so its disposed state is what allows the next
        // one. A refused call does not run its callback.
        if (_token is { IsDisposed: false })
            Log.Error($"{nameof(CrossPromoRewardRoot)} Already playing");
        else
            StartRoutine(Deliver(onFinished));
    }

    protected override GameObject Layout() => new("CrossPromoReward") { Children = [_raycastBlocker] };

    private IEnumerator Deliver(Action onFinished)
    {
        using var token = HoldPopups(GetType().FullName);
        _token = token;
        CrossPromoRewardAnimationController? delivery = null;
        try
        {
            _raycastBlocker.Active = true;
            delivery = GameObject.AddChild(new CrossPromoRewardAnimationController());
            // The callback runs partway through, when the coins start; the blocker stays until the
            // whole flight ends.
            yield return delivery.Play(onFinished);
        }
        finally
        {
            _raycastBlocker.Active = false;
            delivery?.GameObject.Destroy();
        }
    }
}
