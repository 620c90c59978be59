/*
 * Creates the sparkles puppet and restarts its animation in the skin for an offer's tone.
 */
namespace Game.Screens.Features.PremiumOffer;

/// <summary>The twinkling stars around an offer's picture.</summary>
public static class OfferSparkles
{
    public static Puppet At(Place place) => new("sparkles") { Place = place };

    public static void Twinkle(this Puppet sparkles, ParticleType tone)
    {
        // The enum member's name is the skin's name, so the two must match. With none, the skin is
        // left as it is.
        if (tone != ParticleType.none) sparkles.SetSkin(tone.ToString());
        sparkles.Play("start", "idle", fromSetupPose: true);
    }
}
