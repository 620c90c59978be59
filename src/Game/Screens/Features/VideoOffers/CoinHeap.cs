namespace Game.Screens.Features.VideoOffers;

/// <summary>Three overlapping coins: the picture of an income multiplier.</summary>
public sealed class CoinHeap : Component
{
    private readonly Icon[] _coins = [Coin(0, 0, 0.46f, 0.75f, 14), Coin(0.54f, 0, 0.46f, 0.75f, -12), Coin(0.22f, 0.1f, 0.56f, 0.9f, 0)];

    public bool IsGrey
    {
        set
        {
            foreach (var coin in _coins) coin.Material = value ? Looks.SwitchedOff : null;
        }
    }

    protected override GameObject Layout() => new("Heap") { Children = [.. _coins] };

    private static Icon Coin(float x, float y, float width, float height, float degrees) => new("coin", 0)
    {
        Place = Place.Fill with { AnchorMin = new(x, y), AnchorMax = new(x + width, y + height) },
        GameObject = { Rotation = degrees },
    };
}
