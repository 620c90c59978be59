using System.Reflection;
using Game.Screens.Features.Drones;
using Game.Screens.Features.PhotoFeed;
using Game.Screens.Features.PremiumOffer;
using Game.Screens.Main.Post;

namespace Harness;

/// <summary>Sample data for every window, for tests that open all windows.</summary>
public static class WindowSamples
{
    private static readonly ConstructorInfo[] PlainRequests =
    [
        .. typeof(ViewShowRequest).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(ViewShowRequest)))
            .Select(type => type.GetConstructors().FirstOrDefault(made => made.GetParameters().All(parameter => parameter.IsOptional)))
            .OfType<ConstructorInfo>(),
    ];

    /// <summary>For windows that are not listed here, it creates a request that needs no arguments, or returns null.</summary>
    public static ViewData? For(ViewType type, DiContainer services) => type switch
    {
        ViewType.WoolbookStoryView =>
            new WoolbookStoryTypedView.Data(services.Resolve<ResourceService>().StoriesPrototype.Data.Values.First()),
        ViewType.DroneWindowView => new DroneWindowView.Data(new() { Prototype = new() { Type = DroneOfferType.MoneyBooster } }),
        ViewType.PostWindowView => new PostWindowView.Data
        {
            Item = services.Resolve<IShopService>().GetNextAvailableForPurchase(RespectBoosterType.ride),
        },
        ViewType.PremiumOfferWindowView => new PremiumOfferView.Data { Product = TimedOffer(services) },

        // The game has no cross-promotion offers, so the window is opened without one.
        ViewType.CrossPromoSupplierView => new ViewData(),
        _ => PlainRequests
            .Select(constructor => (ViewShowRequest)constructor.Invoke([.. constructor.GetParameters().Select(_ => Type.Missing)]))
            .FirstOrDefault(request => request.ViewType == type),
    };

    private static TimedProductState TimedOffer(DiContainer services) =>
        services.Resolve<ResourceService>().IsActiveInShopPrototype.Data.Keys
            .Select(id => services.Resolve<IActiveInShopService>().TryGetState(id, out var state) ? state : null)
            .OfType<TimedProductState>().First();
}
