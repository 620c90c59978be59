namespace Game.Screens.Features.PremiumOffer;

/// <summary>The background of an offer, in one of three colours, with rays that start at its picture.</summary>
/// <param name="focus">Centre of the rays: (0, 0) is the bottom left and (1, 1) the top right.</param>
public sealed class OfferGround(float corner, Vector2 focus) : Component
{
    private const float BeamsSize = 1900;
    private const float HaloSize = 352;

    private readonly Box _ground = new(Shades(ParticleType.violet), corner);

    public ParticleType Tone { set => _ground.Fill = Shades(value); }

    /// <summary>The matching colours for the offer's frame.</summary>
    public static Gradient Frame(ParticleType tone) => new(Shades(tone).Start, Shades(tone).Middle);

    protected override GameObject Layout() => new("Ground")
    {
        Components = [_ground, new Mask(corner)],
        Children = [new Rays(13, 0.2f) { Place = AtFocus(BeamsSize) }, new Halo(2, 0.16f) { Place = AtFocus(HaloSize) }],
    };

    private static Gradient Shades(ParticleType tone) => tone switch
    {
        ParticleType.yellow => Fills.YellowOffer,
        ParticleType.blue => Fills.BlueOffer,
        _ => Fills.VioletOffer,
    };

    private Place AtFocus(float size) => Place.Square(size) with { AnchorMin = focus, AnchorMax = focus };
}
