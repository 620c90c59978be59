namespace Game.Screens.Main.Gauges;

/// <summary>The faces of a stat.</summary>
public static class StatMoods
{
    private static readonly string[] Endings = ["min", "25", "50", "75", "max"];

    /// <summary>From empty to full.</summary>
    public static IReadOnlyList<Sprite> Of(CohortType stat) => [.. Endings.Select(mood => Sprite.Get($"icons/{stat}_{mood}"))];
}
