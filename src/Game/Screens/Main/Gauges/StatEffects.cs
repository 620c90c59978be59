namespace Game.Screens.Main.Gauges;

/// <summary>Shows what a stat multiplies at its current value: health the loss of happiness, and happiness the income.</summary>
public static class StatEffects
{
    public static void ShowEffect(this TagPill pill, PlayerStat stat)
    {
        var multiplier = stat.GetEfficiency();
        pill.Picture = stat.EffectPicture;
        pill.Text = $"x{multiplier.ToShortOxaString()}";
        pill.Label.Color = stat.ColorOf(multiplier);
    }

    extension(PlayerStat stat)
    {
        public string EffectPicture => stat.CohortType == CohortType.health ? "happiness_down" : "coin";

        /// <summary>Green for a multiplier that helps the player, red for one that harms, white for 1.</summary>
        public Color ColorOf(double multiplier)
        {
            if (multiplier == 1) return Palette.White;
            return multiplier < 1 == (stat.CohortType == CohortType.health) ? Palette.Good : Palette.Bad;
        }
    }
}
