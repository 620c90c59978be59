namespace Game.Monetization.GamesService;

/// <summary>The game's side of the platform's games service.</summary>
public sealed partial class AndroidStoreGamesManager(IPlatformGamesService platform) : IStoreGamesManager
{
    private const string SavedGameName = "save";

    private readonly Subject<StoreSignInStatus> _signInCompleted = new();
    private readonly Subject<StoreLoadData> _loadCompleted = new();
    private bool _activated;

    public StoreSignInStatus SignInStatus { get; private set; }
    public string PlayerName => platform.DisplayName;
    public Observable<StoreSignInStatus> SignInCompleted => _signInCompleted;
    public Observable<StoreLoadData> LoadCompleted => _loadCompleted;

    public void SignIn()
    {
        if (!_activated)
        {
            Info("Sign in started");
            platform.Activate();
            _activated = true;
        }

        SignInStatus = StoreSignInStatus.InProgress;
        platform.Authenticate(OnSignInCompleted);
    }

    // The player can sign out only in the platform's own settings.
    public void SignOut() { }

    public void ShowAchivements() => platform.ShowAchievements();

    public void Save(StoreSaveData data)
    {
        Info("Showing select saved game ui");
        Info("Opening new save");
        platform.OpenSavedGame(SavedGameName, opened =>
        {
            if (opened != SavedGameRequestStatus.Success) Info($"OnNewSaveOpened failed with {opened}");
            else if (SignInStatus != StoreSignInStatus.Success) Error("Trying to save game, but user is not signed in, aborting");
            else platform.CommitSavedGame(SavedGameName, data, OnCommitted);
        });
    }

    public void Load()
    {
        Info("Opening saved game");
        platform.OpenSavedGame(SavedGameName, opened =>
        {
            if (opened != SavedGameRequestStatus.Success)
            {
                Error($"Trying to open saved game failed with: {opened}");
                _loadCompleted.OnNext(new StoreLoadData(null, StoreLoadResult.Error));
                return;
            }

            Info("Saved game opened ui");
            Info("Loading opened saved");
            platform.ReadSavedGame(SavedGameName, OnRead);
        });
    }

    public void ReportCompletedAchievement(string id) => ReportProgress(id, PlatformAchievement.Complete);

    public void IncrementAchievementProgress(string id, int steps) =>
        platform.IncrementAchievement(id, steps, sent => Info($"Achievement {id} progress sent to the games service with result: {sent}"));

    public void RevealAchievement(string id) => platform.LoadAchievements(all =>
    {
        if (all.Any(achievement => achievement.Id == id && achievement.Hidden)) ReportProgress(id, 0);
    });

    private static void Info(string message) => CustomDebug.Log(DebugLogType.GooglePlayService, message);

    private static void Error(string message) => CustomDebug.LogError(DebugLogType.GooglePlayService, message);

    private static void OnCommitted(SavedGameRequestStatus status)
    {
        if (status == SavedGameRequestStatus.Success) Info("Game saved!");
        else Error($"Trying to save game failed with: {status}");
    }

    private void OnSignInCompleted(PlatformSignInResult result)
    {
        Info($"Sign in response: {result}");
        SignInStatus = result switch
        {
            PlatformSignInResult.Success => StoreSignInStatus.Success,
            PlatformSignInResult.Canceled => StoreSignInStatus.Canceled,
            _ => StoreSignInStatus.Error,
        };
        _signInCompleted.OnNext(SignInStatus);
    }

    private void OnRead(SavedGameRequestStatus status, byte[]? data)
    {
        var isRead = status == SavedGameRequestStatus.Success;
        if (isRead) Info("Save successfully loaded, restarting game");
        else Error($"Trying to load game failed with: {status}");
        _loadCompleted.OnNext(new StoreLoadData(data, isRead ? StoreLoadResult.Success : StoreLoadResult.Error));
    }

    private void ReportProgress(string id, double percent) =>
        platform.ReportProgress(id, percent, sent => Info($"Achievement {id} completion sent to the games service with result: {sent}"));
}
