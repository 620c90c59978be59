namespace Game.Monetization.Products;

/// <summary>The size of an offer's card; only big ones are advertised.</summary>
public enum OfferCellType { small, big }

/// <summary>The colour of the sparkles on an offer's card.</summary>
public enum ParticleType { none, blue, violet, yellow }

/// <summary>The position of the cryptals on an offer's card.</summary>
public enum AnchorType { none, first, second, third, fourth }

/// <summary>A row of the table "active_in_shop" read as a product, with the appearance of its card.</summary>
public sealed record IAPOfferPrototype : IAPProductPrototype
{
    public string Frame { get; init; } = "";
    public string CryptalFrame { get; init; } = "";
    public string SideIcon { get; init; } = "";
    public OfferCellType CellType { get; init; }

    /// <summary>The minutes for which a timed offer is on sale.</summary>
    public int Value { get; init; }

    public bool Highlighted { get; init; }
    public ParticleType ParticleType { get; init; }
    public AnchorType AnchorType { get; init; }
}
