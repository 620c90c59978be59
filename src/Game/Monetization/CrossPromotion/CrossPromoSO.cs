namespace Game.Monetization.CrossPromotion;

/// <summary>A row of the table "crossPromoSprites": the picture keys for the window of the offer with this id.</summary>
public sealed record CrossPromoSpriteSet(
    string ID, string InstallCurrencyIcon, string GameIcon, string AchieveTargetIcon, string AchieveRewardCurrencyIcon) : IId;

/// <summary>The pictures of the offers' windows.</summary>
public sealed class CrossPromoSO(IReadOnlyDictionary<string, CrossPromoSpriteSet> sets)
{
    /// <summary>For an unknown id, returns false and the first set, if there is any.</summary>
    public bool TryGet(string id, out CrossPromoSpriteSet? set)
    {
        if (sets.TryGetValue(id, out set)) return true;
        Log.Error($"There is no set with id {id}");
        set = sets.Values.FirstOrDefault();
        return false;
    }
}
