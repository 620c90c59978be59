namespace Game.Economy.Resets;

/// <summary>A service that is reset after all the others, because it reads their fresh state.</summary>
public interface ISecondResetable
{
    Task Reset();
}
