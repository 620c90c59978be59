namespace Game.Screens.Main.Gauges;

/// <summary>The pictures of a stat.</summary>
public static class StatMoods
{
    private static readonly string[] Endings = ["min", "25", "50", "75", "max"];

    /// <summary>From empty to full.</summary>
    public static IReadOnlyList<Sprite> Of(CohortType stat) => [.. Endings.Select(mood => Sprite.Get($"icons/{stat}_{mood}"))];

    /// <summary>The one of them that goes with a stat that is so full.</summary>
    public static Sprite At(this IReadOnlyList<Sprite> moods, float fraction) =>
        moods[Math.Clamp((int)MathF.Ceiling(moods.Count * fraction) - 1, 0, moods.Count - 1)];

    /// <summary>What flies when the stat gains.</summary>
    public static OxaStatType CurrencyOf(CohortType stat) => stat == CohortType.health ? OxaStatType.Health : OxaStatType.Happiness;
}
