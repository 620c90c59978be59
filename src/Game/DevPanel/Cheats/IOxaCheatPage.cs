namespace Game.DevPanel.Cheats;

/// <summary>A service with cheats, which the developer panel shows on its first page.</summary>
public interface IOxaCheatPage
{
    void InspectCheats();
}
