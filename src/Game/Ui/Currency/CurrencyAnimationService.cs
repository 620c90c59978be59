/*
 * Keeps one animated value and the latest icon request for each stat type. The overloads of
 * RequestCurrencyAnimation lead to the one that takes a GameObject, which stores the request
 * before it notifies. Subscribers to the count or the type can therefore fetch it at once with
 * TryGetAnimationRequest.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Ui.Currency;

/// <inheritdoc cref="ICurrencyAnimationService"/>
public partial class CurrencyAnimationService : ICurrencyAnimationService
{
    private readonly Dictionary<OxaStatType, AnimatedValue> _animatedValues = [];
    private readonly Dictionary<OxaStatType, UiAnimationRequest> _requests = [];
    private readonly ReactiveProperty<int> _animationRequests = new();
    private readonly Subject<OxaStatType> _requestType = new();

    public ReadOnlyReactiveProperty<int> AnimationRequests => _animationRequests;

    public Observable<OxaStatType> AnimationRequestType => _requestType;

    public AnimatedValue GetAnimatedVaue(OxaStatType type) => _animatedValues.GetOrCreate(type);

    public bool TryGetAnimationRequest(OxaStatType type, [NotNullWhen(true)] out UiAnimationRequest? request)
    {
        // A request that was handled or is 0.15 seconds old yields null, although its entry stays
        // in the dictionary.
        request = _requests.GetValueOrDefault(type) is { Valid: true } latest ? latest : null;
        return request is not null;
    }

    public void RequestCurrencyAnimation(OxaStatType type, GameObject? source = null)
    {
        // Replaces an earlier request of the same type, even one that is not handled yet.
        _requests[type] = new UiAnimationRequest(source);
        _animationRequests.Value++;
        _requestType.OnNext(type);
    }

    public void RequestCurrencyAnimation(OxaStatType type, Component? source)
    {
        if (source is { HasOwner: false }) Log.Warning($"{source} has no rectangle for icons to start from");
        // A component without an owner is passed on as null, so its icons still fly, but from a
        // random point.
        RequestCurrencyAnimation(type, source is { HasOwner: true } ? source.GameObject : null);
    }

    public void RequestCurrencyAnimation(BoosterType type, Component? source)
    {
        if (type == BoosterType.Health) RequestCurrencyAnimation(OxaStatType.Health, source);
        if (type == BoosterType.Happiness) RequestCurrencyAnimation(OxaStatType.Happiness, source);
    }
}
