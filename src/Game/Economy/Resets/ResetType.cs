namespace Game.Economy.Resets;

/// <summary>Why the game starts over.</summary>
public enum ResetType
{
    Default = 0,
    RefreshBalance = 1,
}
