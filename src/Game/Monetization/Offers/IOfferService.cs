using System.Diagnostics.CodeAnalysis;

namespace Modules.Offers;

/// <summary>Which offers are meant: amounts, income multipliers, or both.</summary>
public enum OfferType { spread, moneyMult, all, custom }

/// <summary>How an offer is fetched: keep the current one, or move on to the next in turn.</summary>
public enum OfferGetType { regular, timed }

/// <summary>The offers that the cards of the main screen pay for a video, each with a daily number of charges.</summary>
public interface IOfferService : IService, IResetable
{
    /// <summary>The flying drone's view publishes here when the player opens its offer.</summary>
    Subject<Unit> DroneOfferShown { get; }

    /// <summary>Every granted offer; the stat boost cards publish here too.</summary>
    Subject<Unit> OfferGranted { get; }

    /// <summary>The offer to show, with a freshly drawn reward; null when today's charges are used up.</summary>
    IOfferState? GetOffer(OfferType type, OfferGetType getType);

    void GrantOffer(IOfferState? state);

    void GrantOffer(OfferType type);

    bool IsOfferAvailable(OfferType type);

    /// <summary>Refills the charges.</summary>
    void Reset(OfferType type);

    bool AnyOffersAvailable();

    /// <summary>A second offer that is shown for a while and then hidden for a while.</summary>
    bool TryGetPopupOffer([NotNullWhen(true)] out IOfferState? offer);

    void OnSecondOfferProcessed();

    /// <summary>True once for each pause that has passed: time for the rotating card to move on.</summary>
    bool ShouldUpdateOffer(float pauseSeconds);
}
