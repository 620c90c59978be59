using System.Diagnostics.CodeAnalysis;

namespace Oxa.IsActiveInShop;

/// <summary>Which premium offers are on sale now.</summary>
public interface IActiveInShopService : IService
{
    /// <summary>Lists of offers refresh when it changes. A view that sees an offer run out increments it.</summary>
    ReactiveProperty<int> Version { get; }

    /// <summary>Other code can announce the change of an offer here; the service itself publishes nothing.</summary>
    Subject<ActiveProductStateBase> StatusChanged { get; }

    /// <summary>The offers on sale, in table order. The call starts every offer whose trigger holds for the first time.</summary>
    List<ActiveProductStateBase> GetActiveStates();

    /// <summary>Counts offers on sale like <see cref="GetActiveStates"/>, but without allocating a list, for checks every second.</summary>
    int CountActive(Func<ActiveProductStateBase, bool> filter);

    bool TryGetState(string id, [NotNullWhen(true)] out ActiveProductStateBase? state);

    bool ShowOfferOnMainScreen(string id);
}
