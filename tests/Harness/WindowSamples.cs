using System.Reflection;
using Game.Screens.Features.Drones;
using Game.Screens.Features.PhotoFeed;
using Game.Screens.Features.PremiumOffer;
using Game.Screens.Main.Post;

namespace Harness;

/// <summary>Data with which any window can be opened, for whoever goes through all of them.</summary>
public static class WindowSamples
{
    private static readonly ConstructorInfo[] PlainRequests =
    [
        .. typeof(ViewShowRequest).Assembly.GetTypes()
            .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(ViewShowRequest)))
            .Select(type => type.GetConstructors().FirstOrDefault(made => made.GetParameters().All(parameter => parameter.IsOptional)))
            .OfType<ConstructorInfo>(),
    ];

    /// <summary>Unless the window is named here: a request that can be made without arguments, else none.</summary>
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

        // The game ships no offers and no pictures for them, so the window is shown as it is laid out.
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
