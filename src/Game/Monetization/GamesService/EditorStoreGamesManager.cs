namespace Game.Monetization.GamesService;

/// <summary>An account without any service behind it: it signs in and out at once and stores nothing.</summary>
public sealed class EditorStoreGamesManager : IStoreGamesManager
{
    private readonly Subject<StoreSignInStatus> _signInCompleted = new();

    public StoreSignInStatus SignInStatus { get; private set; } = StoreSignInStatus.Canceled;
    public string PlayerName => "test name";
    public Observable<StoreSignInStatus> SignInCompleted => _signInCompleted;
    public Observable<StoreLoadData> LoadCompleted => Observable.Never<StoreLoadData>();

    public void SignIn() => ChangeStatus(StoreSignInStatus.Success);
    public void SignOut() => ChangeStatus(StoreSignInStatus.Canceled);
    public void ShowAchivements() { }
    public void Save(StoreSaveData data) { }
    public void Load() { }
    public void ReportCompletedAchievement(string id) { }
    public void IncrementAchievementProgress(string id, int steps) { }
    public void RevealAchievement(string id) { }

    private void ChangeStatus(StoreSignInStatus status)
    {
        SignInStatus = status;
        _signInCompleted.OnNext(status);
    }
}
