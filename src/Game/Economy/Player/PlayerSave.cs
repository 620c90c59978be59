namespace Game.Economy.Player;

/// <summary>The character as it is saved.</summary>
public sealed class PlayerSave
{
    public double Health { get; init; }
    [SavedRange(0)] public double Respect { get; init; }
    public double Happiness { get; init; }
    [SavedRange(0)] public double Knowledge { get; init; }
    public Gender Gender { get; init; }
    public string? Name { get; init; } = "";
    public float MinHappiness { get; init; }
    public float MinHealth { get; init; }
    public bool HealthViewEnabled { get; init; }
    public bool HappinessViewEnabled { get; init; }
    public bool LevelViewEnabled { get; init; }
    public int Level { get; init; } = 1;
    public bool MoneyTimeEnabled { get; init; } = true;
}
