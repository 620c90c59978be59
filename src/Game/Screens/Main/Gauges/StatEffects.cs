namespace Game.Screens.Main.Gauges;

/// <summary>Shows what a stat multiplies at its current value: health the loss of happiness, and happiness the income.</summary>
public static class StatEffects
{
    public static void ShowEffect(this TagPill pill, PlayerStat stat)
    {
        var isHealth = stat.CohortType == CohortType.health;
        var multiplier = stat.GetEfficiency();
        pill.Picture = isHealth ? "happiness_down" : "coin";
        pill.Text = $"x{multiplier.ToShortOxaString()}";
        pill.IsGood = multiplier == 1 ? null : multiplier < 1 == isHealth;
    }
}
