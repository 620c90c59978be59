namespace Game.Ui.Currency;

/// <summary>Tells the counters where a gain was shown, so that icons can fly from there, and keeps their running numbers.</summary>
public interface ICurrencyAnimationService : IService
{
    /// <summary>Counts the requests, for views to bind their refresh to.</summary>
    ReactiveProperty<int> AnimationRequests { get; }

    Subject<OxaStatType> AnimationRequestType { get; }

    AnimatedValue GetAnimatedVaue(OxaStatType type);

    /// <summary>The latest request for the value, while it is fresh and nobody has handled it.</summary>
    bool TryGetAnimationRequest(OxaStatType type, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out UiAnimationRequest? request);

    /// <summary>Without a source the icons start anywhere on the screen.</summary>
    void RequestCurrencyAnimation(OxaStatType type, GameObject? source = null);

    void RequestCurrencyAnimation(OxaStatType type, Component? source);

    /// <summary>Only health and happiness fly.</summary>
    void RequestCurrencyAnimation(BoosterType type, Component? source);
}
