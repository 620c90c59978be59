namespace Game.Screens.Features.BoosterShop;

/// <summary>Builds the text with a booster's immediate and hourly effect.</summary>
public static class BoosterEffects
{
    /// <param name="running">The booster's running state, if any: a video may have raised its hourly effect.</param>
    public static string Describe(this BoosterPrototype booster, IPlayerService player, BoosterStateBase? running = null)
    {
        var sprites = booster.Type == BoosterType.Happiness ? Const.RichSprites.Happiness : Const.RichSprites.Health;
        var atOnce = booster.FlatReward();
        var perHour = running?.ValuePerHour() ?? booster.ValuePerHour();
        List<string> parts = [];
        if (atOnce > 0) parts.Add($"+ {sprites}\u00a0{player.GetStatPercentageText(atOnce, booster.Type)}%");
        if (perHour > 0)
            parts.Add($"+ {sprites.UP} {player.GetStatPercentageText(perHour, booster.Type)}%/{Const.Units.Time.HOURS}");
        return string.Join("    ", parts);
    }
}
