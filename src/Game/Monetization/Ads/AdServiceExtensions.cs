namespace Game.Monetization.Ads;

/// <summary>Helpers for buttons that the player pays with a video.</summary>
public static class AdServiceExtensions
{
    extension(IAdService ads)
    {
        /// <summary>The icon of such a button; null for a player who has bought the product that replaces all videos.</summary>
        public string? VideoIcon => ads.NoAdsBought ? null : "ad";

        /// <summary>Requests a video, and calls <paramref name="grant"/> if it was watched to the end.</summary>
        public void AfterVideo(string placement, Action grant) => ads.TryShowAdVideoAndGiveReward(placement, isEarned =>
        {
            if (isEarned) grant();
        });
    }
}
