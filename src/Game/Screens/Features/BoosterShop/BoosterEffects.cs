namespace Game.Screens.Features.BoosterShop;

/// <summary>The line that tells what a booster gives at once and by the hour.</summary>
public static class BoosterEffects
{
    /// <param name="running">A running booster may have been strengthened.</param>
    public static string Describe(this BoosterPrototype booster, IPlayerService player, BoosterStateBase? running = null)
    {
        var sprites = booster.Type == BoosterType.Happiness ? Const.RichSprites.Happiness : Const.RichSprites.Health;
        var (atOnce, perHour) = (booster.FlatReward(), running?.ValuePerHour() ?? booster.ValuePerHour());
        List<string> parts = [];
        if (atOnce > 0) parts.Add($"+ {sprites.XmlTag}\u00a0{player.GetStatPercentageText(atOnce, booster.Type)}%");
        if (perHour > 0)
            parts.Add($"+ {sprites.UP.XmlTag} {player.GetStatPercentageText(perHour, booster.Type)}%/{Const.Units.Time.HOURS}");
        return string.Join("    ", parts);
    }
}
