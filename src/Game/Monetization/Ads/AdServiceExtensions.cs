namespace Game.Monetization.Ads;

/// <summary>What all buttons that are paid with a video have in common.</summary>
public static class AdServiceExtensions
{
    extension(IAdService ads)
    {
        /// <summary>The icon of such a button; null for a player who has bought the end of all videos.</summary>
        public string? VideoIcon => ads.NoAdsBought ? null : "ad";

        /// <summary>Asks for a video. Nothing happens when it is refused or broken off.</summary>
        public void AfterVideo(string placement, Action grant) => ads.TryShowAdVideoAndGiveReward(placement, isEarned =>
        {
            if (isEarned) grant();
        });
    }
}
