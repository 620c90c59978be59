using System.Diagnostics.CodeAnalysis;

namespace Game.Ui.Currency;

/// <summary>Tells the counters where on the screen a reward was shown, so that icons fly from there. Keeps the animated values.</summary>
public interface ICurrencyAnimationService : IService
{
    /// <summary>The number of requests so far. Views refresh when it changes.</summary>
    ReadOnlyReactiveProperty<int> AnimationRequests { get; }

    Observable<OxaStatType> AnimationRequestType { get; }

    AnimatedValue GetAnimatedVaue(OxaStatType type);

    /// <summary>Returns the latest request for that value if it is still <see cref="UiAnimationRequest.Valid"/>.</summary>
    bool TryGetAnimationRequest(OxaStatType type, [NotNullWhen(true)] out UiAnimationRequest? request);

    /// <summary>Without a source, the icons start at a random point of the screen.</summary>
    void RequestCurrencyAnimation(OxaStatType type, GameObject? source = null);

    void RequestCurrencyAnimation(OxaStatType type, Component? source);

    /// <summary>Does nothing for boosters other than health and happiness.</summary>
    void RequestCurrencyAnimation(BoosterType type, Component? source);
}
