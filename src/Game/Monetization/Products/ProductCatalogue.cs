namespace Game.Monetization.Products;

/// <summary>The three tables of products as one list.</summary>
public static class ProductCatalogue
{
    extension(ResourceService resources)
    {
        public IEnumerable<IAPProductPrototype> AllProducts => Enum.GetValues<IAPType>().SelectMany(resources.ProductsOf);

        public IEnumerable<IAPProductPrototype> ProductsOf(IAPType type) => type switch
        {
            IAPType.premiumBooster => resources.IapProductPrototype.Data.Values,
            IAPType.offer => resources.IAPOfferPrototype.Data.Values,
            IAPType.coin => resources.CoinProductPrototype.Data.Values,
            _ => [],
        };

        public IAPProductPrototype? ProductByStoreId(string storeId) => resources.AllProducts.FirstOrDefault(row => row.StoreId == storeId);
    }
}
