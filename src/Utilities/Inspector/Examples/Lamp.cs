/*
 * Draws a round bulb with a soft glow and keeps the two in step: setting Color tints both, with
 * the glow at 0.4 alpha, while reading it returns the bulb's colour.
 */
namespace Tarnwick.Inspect.Examples;

/// <summary>A bulb with its glow.</summary>
public sealed class Lamp : Component
{
    private const float BulbSize = 70;

    private readonly Box _bulb = new(Color.White, Corners.Round);
    private readonly Box _glow = new(Color.White, Corners.Round) { Softness = 200 };

    public Color Color
    {
        get => _bulb.Color;
        set
        {
            _bulb.Color = value;
            _glow.Color = value.WithAlpha(0.4f);
        }
    }

    protected override GameObject Layout() => new("Lamp")
    {
        Children =
        [
            new GameObject("Glow") { Components = [_glow] },
            new GameObject("Bulb") { Place = Place.Square(BulbSize), Components = [_bulb] },
        ],
    };

    /// <summary>
    /// Goes through the setter so that the glow starts at 0.4 alpha too.
    /// </summary>
    protected override void OnCreated() => Color = Color.White;
}
