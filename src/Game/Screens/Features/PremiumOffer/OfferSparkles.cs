namespace Game.Screens.Features.PremiumOffer;

/// <summary>The stars that twinkle round the picture of an offer.</summary>
public static class OfferSparkles
{
    public static Puppet At(Place place) => new("sparkles") { Place = place };

    public static void Twinkle(this Puppet sparkles, ParticleType tone)
    {
        if (tone != ParticleType.none) sparkles.SetSkin(tone.ToString());
        sparkles.Play("start", "idle", fromSetupPose: true);
    }
}
