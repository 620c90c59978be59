namespace Game.Economy.Resets;

/// <summary>Puts the game back to a new player's state without deleting the save.</summary>
public interface IResetService : IService
{
    Task Reset(ResetType type);
}
