namespace Game.Monetization.GamesService;

/// <summary>The result of a sign-in to the games service.</summary>
public enum PlatformSignInResult { Success, InternalError, Canceled }

/// <summary>The result of a request about a saved game.</summary>
public enum SavedGameRequestStatus { Success, TimeoutError, InternalError, AuthenticationError, BadInputError }

/// <summary>An achievement as the games service keeps it.</summary>
public sealed record PlatformAchievement(string Id, double Percent = 0, int Steps = 0, bool Hidden = true)
{
    public const double Complete = 100;
}

/// <summary>What the game needs of a games service. All callbacks are called later, on the main thread.</summary>
public interface IPlatformGamesService
{
    string DisplayName { get; }

    void Activate();

    void Authenticate(Action<PlatformSignInResult> callback);

    void ShowAchievements();

    void OpenSavedGame(string name, Action<SavedGameRequestStatus> callback);

    void CommitSavedGame(string name, StoreSaveData data, Action<SavedGameRequestStatus> callback);

    void ReadSavedGame(string name, Action<SavedGameRequestStatus, byte[]?> callback);

    /// <summary>100 per cent completes the achievement; any report reveals a hidden one.</summary>
    void ReportProgress(string id, double percent, Action<bool> callback);

    void IncrementAchievement(string id, int steps, Action<bool> callback);

    void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>> callback);
}
