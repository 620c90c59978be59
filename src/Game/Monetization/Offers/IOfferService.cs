using System.Diagnostics.CodeAnalysis;

namespace Modules.Offers;

/// <summary>The types of offers: amounts, income multipliers, or both.</summary>
public enum OfferType { spread, moneyMult, all, custom }

/// <summary>Whether to get the current offer or the next one in turn.</summary>
public enum OfferGetType { regular, timed }

/// <summary>The offers on the cards of the main screen: rewards for a video, each available a limited number of times a day.</summary>
public interface IOfferService : IService, IResetable
{
    /// <summary>The flying drone's view publishes here when the player opens its offer.</summary>
    Subject<Unit> DroneOfferShown { get; }

    /// <summary>Emits after every granted offer.</summary>
    Observable<Unit> OfferGranted { get; }

    /// <summary>The offer to show, with a freshly drawn reward; null when today's charges are used up.</summary>
    IOfferState? GetOffer(OfferType type, OfferGetType getType);

    void GrantOffer(IOfferState? state);

    void GrantOffer(OfferType type);

    /// <summary>Raises a stat of the player to the given fraction of its maximum, if it is lower.</summary>
    void GrantStatOffer(PlayerStat stat, float fraction);

    bool IsOfferAvailable(OfferType type);

    /// <summary>Refills the charges.</summary>
    void Reset(OfferType type);

    bool AnyOffersAvailable();

    /// <summary>A second offer that is shown for a while and then hidden for a while.</summary>
    bool TryGetPopupOffer([NotNullWhen(true)] out IOfferState? offer);

    void OnSecondOfferProcessed();

    /// <summary>Returns true, once, when the pause has passed and the rotating card should show the next offer.</summary>
    bool ShouldUpdateOffer(float pauseSeconds);
}
