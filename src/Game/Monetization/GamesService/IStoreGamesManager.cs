namespace Game.Monetization.GamesService;

/// <summary>The state of the sign-in to the games account.</summary>
public enum StoreSignInStatus { InProgress, Success, Canceled, Error }

/// <summary>How the loading of the saved copy ended.</summary>
public enum StoreLoadResult { Success, Canceled, Error }

/// <summary>A copy of the save for the games service; <paramref name="Screenshot"/> is a PNG file's content.</summary>
public sealed record StoreSaveData(
    byte[] Data, string Description, TimeSpan TotalPlayTime, DateTime CurrentTime, byte[]? Screenshot = null);

/// <summary>The saved copy, as far as it could be read.</summary>
public sealed record StoreLoadData(byte[]? Data, StoreLoadResult Result);

/// <summary>The player's games account: sign-in, achievements and a copy of the save.</summary>
public interface IStoreGamesManager : IService
{
    StoreSignInStatus SignInStatus { get; }
    string PlayerName { get; }
    Observable<StoreSignInStatus> SignInCompleted { get; }

    /// <summary>The result of each <see cref="Load"/>.</summary>
    Observable<StoreLoadData> LoadCompleted { get; }

    void SignIn();
    void SignOut();
    void ShowAchivements();
    void Save(StoreSaveData data);
    void Load();
    void ReportCompletedAchievement(string id);
    void IncrementAchievementProgress(string id, int steps);
    void RevealAchievement(string id);
}
