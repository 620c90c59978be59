using Game.Screens.Features.PremiumOffer;

namespace Oxa.IsActiveInShop;

/// <summary>Announces itself with a popup on the main screen, stays on sale for its minutes and never comes back.</summary>
public sealed partial class TimedProductState(ILifeCycleService lifeCycle, IViewService views) : ActiveProductStateBase
{
    private static readonly TimeSpan RestartPause = TimeSpan.FromDays(256);

    private DateTime _startTime;
    private bool _awaitsPopup;

    public bool UseTime => Prototype.Value > 0;
    public TimeSpan TotalDuration => TimeSpan.FromMinutes(Math.Max(0, Prototype.Value));
    public TimeSpan TimePassed => lifeCycle.GameDateTime - _startTime;

    /// <summary>Negative once the offer has run out.</summary>
    public TimeSpan TimeLeft => TotalDuration - TimePassed;

    public void SkipFor(TimeSpan span)
    {
        if (UseTime && Started) _startTime -= span;
    }

    public override ActiveProductSave GetSave() => base.GetSave() with { StartTime = _startTime, AwaitsPopup = _awaitsPopup };

    public override void Load(ActiveProductSave save)
    {
        base.Load(save);
        _startTime = save.StartTime;
        _awaitsPopup = save.AwaitsPopup;
    }

    protected override void OnStart()
    {
        if (TimePassed < RestartPause) return;
        _startTime = lifeCycle.GameDateTime;
        _awaitsPopup = true;
    }

    protected override bool IsActiveInternal()
    {
        if (UseTime && TimePassed > TotalDuration) return false;
        AnnounceAtHome();
        return true;
    }

    // The offer can start while the player is busy in another window. The main screen asks every second which offers are active.
    private void AnnounceAtHome()
    {
        if (!_awaitsPopup || views.LatestTopVisibleView.CurrentValue != ViewType.MainMenuWindowView) return;
        _awaitsPopup = false;
        views.QueuePopup(new PremiumOfferView.Data { Product = this });
    }
}
