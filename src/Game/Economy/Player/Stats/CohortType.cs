namespace Game.Economy.Player.Stats;

/// <summary>Names one of the two stats that are rated in efficiency bands.</summary>
public enum CohortType
{
    Unknown = -1,
    health = 0,
    happiness = 1,
    none = 2,
}
