namespace Game.Economy.TimeSkips;

/// <summary>What a time skip is paid with.</summary>
public enum TimeSkipType
{
    None = 0,
    Cryptal = 1,
    Ad = 2,
}
