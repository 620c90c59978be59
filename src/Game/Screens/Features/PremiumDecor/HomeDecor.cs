namespace Game.Screens.Features.PremiumDecor;

/// <summary>The premium items on display in the home, at the same positions in every house.</summary>
public sealed class HomeDecor : GameBehaviour
{
    // All decor pictures have the same size, and the item's base is at the same point in each.
    private static readonly Vector2 Field = new(286, 194), Foot = new(132, 172);

    private readonly Image _portrait = new();

    [Inject] private IPlayerService Player { get; set; } = null!;

    protected override GameObject Layout() => new("Decor")
    {
        Components = [new FlareManager()],
        Children =
        [
            Item(RowIds.PremiumBoosters.Portrait, 227, 880, scale: 0.6f, glint: new(44, 134), _portrait),
            Item(RowIds.PremiumBoosters.SeniorDuck, 116, 881, scale: 0.95f, glint: new(18, 66)),
            Item(RowIds.PremiumBoosters.CryptoCat, 262, 998, scale: 0.92f, glint: new(40, 70)),
            Item(RowIds.PremiumBoosters.MoneyPlant, 402, 1086, scale: 1, glint: new(30, 120)),
            Item(RowIds.PremiumBoosters.Corgi, 196, 1216, scale: 1.02f, glint: new(50, 80)),
        ],
    };

    protected override void OnEnabled() =>
        _portrait.Sprite = Sprite.Get(Player.Gender == Gender.male ? "decor/portrait" : "decor/portrait_girl");

    /// <param name="glint">Position of the flare, right of the item's base and above it.</param>
    private static PremiumProductView Item(string id, float x, float y, float scale, Vector2 glint, Image? picture = null)
    {
        var name = id.Split('.')[^1];
        picture ??= new Image($"decor/{name}");
        picture.Name = name;
        var product = new PremiumProductView(id, picture)
        {
            Place = Place.TopLeft(x - Foot.X * scale, y - Foot.Y * scale, Field.X * scale, Field.Y * scale),
        };
        var spot = Place.At((Foot.X + glint.X) * scale, (Foot.Y - glint.Y) * scale, 32, 32);
        product.GameObject.AddChild(new FlareController { ParentProduct = product, Place = spot });
        return product;
    }
}
