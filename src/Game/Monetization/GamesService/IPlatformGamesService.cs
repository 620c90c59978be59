namespace Game.Monetization.GamesService;

/// <summary>The games service's answer to a sign-in.</summary>
public enum PlatformSignInAnswer { Success, InternalError, Canceled }

/// <summary>The games service's answer to a request about a saved game.</summary>
public enum SavedGameRequestStatus { Success, TimeoutError, InternalError, AuthenticationError, BadInputError }

/// <summary>An achievement as the games service keeps it.</summary>
public sealed record PlatformAchievement(string Id, double Percent = 0, int Steps = 0, bool Hidden = true)
{
    public const double Complete = 100;
}

/// <summary>What the game needs of a games service. Every answer arrives later, on the main thread.</summary>
public interface IPlatformGamesService
{
    string DisplayName { get; }

    void Activate();

    void Authenticate(Action<PlatformSignInAnswer> answer);

    void ShowAchievements();

    void OpenSavedGame(string name, Action<SavedGameRequestStatus> answer);

    void CommitSavedGame(string name, StoreSaveData data, Action<SavedGameRequestStatus> answer);

    void ReadSavedGame(string name, Action<SavedGameRequestStatus, byte[]?> answer);

    /// <summary>100 per cent completes the achievement; any report reveals a hidden one.</summary>
    void ReportProgress(string id, double percent, Action<bool> answer);

    void IncrementAchievement(string id, int steps, Action<bool> answer);

    void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>> answer);
}
