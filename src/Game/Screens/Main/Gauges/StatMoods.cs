namespace Game.Screens.Main.Gauges;

/// <summary>The pictures of a stat.</summary>
public static class StatMoods
{
    private static readonly string[] Endings = ["min", "25", "50", "75", "max"];

    /// <summary>From empty to full.</summary>
    public static IReadOnlyList<Sprite> Of(CohortType stat) => [.. Endings.Select(mood => Sprite.Get($"icons/{stat}_{mood}"))];

    /// <summary>What flies when the stat gains.</summary>
    public static OxaStatType CurrencyOf(CohortType stat) => stat == CohortType.health ? OxaStatType.Health : OxaStatType.Happiness;
}
