using System.Diagnostics.CodeAnalysis;

namespace Oxa.IsActiveInShop;

/// <summary>Which premium offers are on sale now.</summary>
public interface IActiveInShopService : IService
{
    /// <summary>Lists of offers refresh when it grows; a view that sees an offer run out raises it.</summary>
    ReactiveProperty<int> Version { get; }

    /// <summary>Open to whoever wants to announce a change of one offer; the service itself publishes nothing.</summary>
    Subject<ActiveProductStateBase> StatusChanged { get; }

    /// <summary>The offers on sale, in table order. Asking starts every offer whose trigger holds.</summary>
    List<ActiveProductStateBase> GetActiveStates();

    /// <summary>Asks the same without making a list, for what is checked every second.</summary>
    int CountActive(Func<ActiveProductStateBase, bool> filter);

    bool TryGetState(string id, [NotNullWhen(true)] out ActiveProductStateBase? state);

    bool ShowOfferOnMainScreen(string id);
}
