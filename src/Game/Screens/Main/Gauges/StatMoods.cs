namespace Game.Screens.Main.Gauges;

/// <summary>The pictures of a stat, from a sad to a happy face.</summary>
public static class StatMoods
{
    private static readonly string[] Endings = ["min", "25", "50", "75", "max"];

    /// <summary>All pictures of a stat, ordered from empty to full.</summary>
    public static IReadOnlyList<Sprite> Of(CohortType stat) => [.. Endings.Select(mood => Sprite.Get($"icons/{stat}_{mood}"))];

    /// <summary>The picture for a fraction between 0 and 1.</summary>
    public static Sprite At(this IReadOnlyList<Sprite> moods, float fraction) =>
        moods[Math.Clamp((int)MathF.Ceiling(moods.Count * fraction) - 1, 0, moods.Count - 1)];

    /// <summary>The icon that flies to the gauge when the stat increases.</summary>
    public static OxaStatType CurrencyOf(CohortType stat) => stat == CohortType.health ? OxaStatType.Health : OxaStatType.Happiness;
}
