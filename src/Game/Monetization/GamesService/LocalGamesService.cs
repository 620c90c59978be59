using Newtonsoft.Json;

namespace Game.Monetization.GamesService;

/// <summary>Replaces an online games service with a profile in the folder "Games Service" on this computer.</summary>
public sealed class LocalGamesService : IPlatformGamesService
{
    private const string AchievementsFile = "achievements";

    private readonly ISaveProvider _files = new BinarySaveProvider();
    private bool _signedIn;

    public string DisplayName => _signedIn ? Texts.UiAccountLocal.Text : "";

    [Inject] private IViewService Views { get; set; } = null!;

    private static string Folder => Path.Combine(Device.DataFolder, "Games Service");

    private List<PlatformAchievement> Achievements
    {
        get => _files.Load<List<PlatformAchievement>>(PathOf(AchievementsFile)) ?? [];
        set => _files.Save(PathOf(AchievementsFile), value);
    }

    public void Activate()
    {
        Log.Info("A profile on this computer answers in place of an online games service.");
        Try(() => Directory.CreateDirectory(Folder));
    }

    public void Authenticate(Action<PlatformSignInResult> callback) => World.Current.Post(() =>
    {
        _signedIn = Directory.Exists(Folder);
        callback(_signedIn ? PlatformSignInResult.Success : PlatformSignInResult.InternalError);
    });

    public void ShowAchievements() => LoadAchievements(all => Views.Show(new AlertWindowData(
        Texts.UiAccountAchievements.F(all.Count(achievement => achievement.Percent >= PlatformAchievement.Complete)),
        Texts.UiAccountLocal.Text)));

    public void OpenSavedGame(string name, Action<SavedGameRequestStatus> callback) => World.Current.Post(() => callback(
        name.Length == 0 || !name.All(char.IsAsciiLetterOrDigit) ? SavedGameRequestStatus.BadInputError : SavedGameRequestStatus.Success));

    public void CommitSavedGame(string name, StoreSaveData data, Action<SavedGameRequestStatus> callback)
    {
        var status = AsSignedIn(() => _files.Save(SavedGamePath(name), data));
        World.Current.Post(() => callback(status));
    }

    public void ReadSavedGame(string name, Action<SavedGameRequestStatus, byte[]?> callback)
    {
        StoreSaveData? saved = null;
        var status = AsSignedIn(() => saved = _files.Load<StoreSaveData>(SavedGamePath(name)) ?? throw new FileNotFoundException(name));
        World.Current.Post(() => callback(status, saved?.Data));
    }

    public void ReportProgress(string id, double percent, Action<bool> callback) =>
        Change(id, known => known with { Percent = Math.Max(known.Percent, percent), Hidden = false }, callback);

    public void IncrementAchievement(string id, int steps, Action<bool> callback) =>
        Change(id, known => known with { Steps = known.Steps + steps }, callback);

    public void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>> callback)
    {
        List<PlatformAchievement> all = [];
        AsSignedIn(() => all = Achievements);
        World.Current.Post(() => callback(all));
    }

    private static string PathOf(string name) => Path.Combine(Folder, $"{name}.json");

    private static string SavedGamePath(string name) => PathOf($"saved game {name}");

    private static bool Try(Action fileWork)
    {
        try
        {
            fileWork();
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warning($"{Folder}: {exception.Message}");
            return false;
        }
    }

    private SavedGameRequestStatus AsSignedIn(Action fileWork) =>
        !_signedIn ? SavedGameRequestStatus.AuthenticationError
        : Try(fileWork) ? SavedGameRequestStatus.Success
        : SavedGameRequestStatus.InternalError;

    private void Change(string id, Func<PlatformAchievement, PlatformAchievement> change, Action<bool> callback)
    {
        var status = AsSignedIn(() =>
        {
            var all = Achievements;
            Achievements = [.. all.Where(other => other.Id != id), change(all.Find(known => known.Id == id) ?? new(id))];
        });
        World.Current.Post(() => callback(status == SavedGameRequestStatus.Success));
    }
}
