using Game.App.Saving.Entries;

namespace Game.App.Saving;

/// <summary>Where the save is stored.</summary>
public enum SaveMethod { PlayerPrefs, Json }

/// <inheritdoc cref="ISaveService"/>
public sealed partial class SaveService(DiContainer container) : ISaveService, IResetable
{
    public const string FOLDER_NAME = "Game Save";
    public const string FILE_NAME = "Player Progress";
    public const bool AS_BYTES = false;

    // Nine seconds and the time of a write: a crash loses at most ten seconds.
    private const float AutosaveSeconds = 9;
    private const string UnshownLossKey = "UntoldSaveLoss";
    private const int MaxOpenAttempts = 10;
    private const double SecondsBetweenOpenAttempts = 0.3;

    private static readonly Task<Exception?> Written = Task.FromResult<Exception?>(null);

    private readonly ReplaySubject<SaveProblem> _problems = new();
    private SaveParticipant[] _saveList = [];
    private SaveJson _json = null!;
    private SaveWriter _writer = null!;
    private SaveFile _file = null!;
    private bool _progressInvalidated;
    private bool _tutorialCanSave = true;
    private bool _lastWriteFailed;
    private SaveProblem? _reportedLoss;
    private float _sinceAutosave;
    private CancellationTokenSource _hurry = new();

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private ILoadingService Loading { get; set; } = null!;
    [Inject] private IGameEventsService GameEvents { get; set; } = null!;

    public LoadingState LoadingState { get; private set; }

    public TwFile.RelativeLocation SaveLocation { get; } = new(FOLDER_NAME, FILE_NAME, AS_BYTES);

    public Observable<SaveProblem> Problems => _problems;

    public bool IsUnavailable { get; private set; }

    internal SaveMethod Method { get; set; } = SaveMethod.Json;

    /// <summary>
    /// The last write on a worker thread, which uses <see cref="_writer"/> and <see cref="_file"/>, with its failure.
    /// </summary>
    internal Task<Exception?> BackgroundWrite { get; private set; } = Written;

    private bool IsAutosaveEnabled => !_progressInvalidated && _tutorialCanSave;

    // While loading, some services still hold defaults, which would overwrite the player's progress.
    private bool IsStateLoaded => Loading is { IsFinished: true, HasFailed: false };

    public void Prepare()
    {
        var services = container.ResolveAll<ISaveLoaded>().OrderBy(service => service.LoadOrder);
        _saveList = [.. services.Select(service => new SaveParticipant(service))];
        _json = new SaveJson(_saveList.SelectMany(participant => participant.NamedTypes));
    }

    public async Task Initialize()
    {
        LoadingState = LoadingState.Loading;
        LifeCycle.ApplicationPause.Where(paused => paused).Subscribe(_ => TrySave());
        LifeCycle.ApplicationQuitStream.Subscribe(_ => SaveOnQuit());
        LifeCycle.LateUpdateStream.Subscribe(_ => AutosaveIfDue(Time.UnscaledDeltaTime));
        SubscribeGameEvents();

        _writer = new SaveWriter(_json);
        _file = new SaveFile(TwFile.Load.FromPersistentPath.FullPath(SaveLocation));
        await LoadWhenAvailable();
        if (_reportedLoss is null && Enum.TryParse(Preferences.GetString(UnshownLossKey), out SaveProblem unshown)) Report(unshown);
        LoadingState = LoadingState.Loaded;
    }

    public void Load() => Load(isLastAttempt: true);

    public void ReportLoss() => KeepCopyAndReport(SaveProblem.PartlyLost);

    public void MarkLossAsShown() => Preferences.SetString(UnshownLossKey, "");

    public bool ForceSave()
    {
        if (!IsStateLoaded) return false;

        Collect(reuseUnchanged: false);
        using var timer = StartupTimers.Start("SaveService: Saving: {0}");
        if (TryWrite(hurry: new(canceled: true)) is null)
        {
            ReportWrite(failure: null);
            return true;
        }

        // Another program may have the file open, usually for a moment. No frame waits for that.
        WriteInBackground().Forget();
        return false;
    }

    public void TrySave()
    {
        if (IsAutosaveEnabled) ForceSave();
    }

    public Task Reset()
    {
        SubscribeGameEvents();
        return Task.CompletedTask;
    }

    /// <summary>Erases the progress and quits.</summary>
    internal void ClearProgress()
    {
        _progressInvalidated = true;
        BackgroundWrite.Wait();
        _file.Delete();
        if (Method == SaveMethod.PlayerPrefs) Preferences.DeleteAll();
        World.Current.RequestQuit();
        Log.Warning("Clearing Progress... All will close");
    }

    private void Load(bool isLastAttempt)
    {
        using var loading = StartupTimers.Start($"SaveService: Loading {Method}");
        var reader = OpenTable(isLastAttempt);

        using var deserializing = StartupTimers.Start("SaveService: Deserializing");
        foreach (var participant in _saveList) participant.Read(reader, _json);
        if (reader.Problem is { } problem) KeepCopyAndReport(problem);
    }

    private async Task LoadWhenAvailable()
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                Load(isLastAttempt: attempt == MaxOpenAttempts);
                return;
            }
            catch (FileUnavailableException)
            {
                if (attempt == MaxOpenAttempts)
                {
                    IsUnavailable = true;
                    throw;
                }
            }

            await Wait.RealSeconds(SecondsBetweenOpenAttempts);
        }
    }

    private void SaveOnQuit()
    {
        ReportWrite(IsAutosaveEnabled && IsStateLoaded ? SaveNow() : BackgroundWrite.Result);
        if (!_lastWriteFailed) return;

        // No alert can be shown any more, so the next start shows it.
        Log.Error("The game was closed, but its latest progress could not be saved.");
        Preferences.SetString(UnshownLossKey, SaveProblem.ClosedUnsaved.ToString());

        Exception? SaveNow()
        {
            Collect(reuseUnchanged: false);
            return TryWrite(hurry: default);
        }
    }

    private void SubscribeGameEvents()
    {
        GameEvents.Subscribe(GameEventType.enableTutorialSave, () => _tutorialCanSave = true);
        GameEvents.Subscribe(GameEventType.disableTutorialSave, () => _tutorialCanSave = false);
        GameEvents.Subscribe(GameEventType.saveTutorial, () => ForceSave());
    }

    private SaveReader OpenTable(bool isLastAttempt)
    {
        if (Method == SaveMethod.PlayerPrefs) return new(new(new PlayerPrefsAsDictionary(), []), () => StoredSave.None);
        BackgroundWrite.Wait();
        var (save, problem) = _file.Read(isLastAttempt);
        if (problem is not null) Report(problem.Value);
        return new(save, () => _file.ReadOlder(isLastAttempt));
    }

    private void KeepCopyAndReport(SaveProblem problem)
    {
        BackgroundWrite.Wait();
        var isWorse = (_reportedLoss, problem) is (SaveProblem.RestoredFromBackup, SaveProblem.PartlyLost);
        if (_file.KeepCopy() || isWorse) Report(problem);
    }

    // Also stored, so that the next start reports it again if the program is closed before the alert. The file itself is intact then.
    private void Report(SaveProblem loss)
    {
        _reportedLoss = loss;
        Preferences.SetString(UnshownLossKey, loss.ToString());
        _problems.OnNext(loss);
    }

    private void Collect(bool reuseUnchanged)
    {
        var replaced = BackgroundWrite;
        BackgroundWrite = Written;
        _hurry.Cancel();
        replaced.Wait();
        using var timer = StartupTimers.Start("SaveService: Serializing Persistant Fields in Services");
        _writer.Begin(reuseUnchanged);
        Func<string, string?> lastTextOf = Method == SaveMethod.Json ? _file.LastTextOf : static _ => null;
        foreach (var participant in _saveList) participant.Write(_writer, lastTextOf);
    }

    private Exception? TryWrite(CancellationToken hurry)
    {
        try
        {
            if (Method == SaveMethod.Json) _file.Write(_writer.Finish(), hurry);
            else foreach (var (key, text) in _writer.Entries) Preferences.SetString(key, text);
            return null;
        }
        catch (Exception failure)
        {
            return failure;
        }
    }

    private void AutosaveIfDue(float frameSeconds)
    {
        _sinceAutosave += frameSeconds;
        if (_sinceAutosave < AutosaveSeconds || !BackgroundWrite.IsCompleted || !IsAutosaveEnabled || !IsStateLoaded) return;

        _sinceAutosave = 0;
        if (Method == SaveMethod.Json) SaveInBackground().Forget();
        else ForceSave();
    }

    private async Task SaveInBackground()
    {
        Collect(reuseUnchanged: true);
        await WriteInBackground();
    }

    private async Task WriteInBackground()
    {
        _hurry = new CancellationTokenSource();
        var hurry = _hurry.Token;
        var write = Task.Run(() => TryWrite(hurry));
        BackgroundWrite = write;
        var failure = await write;

        // Otherwise a newer save has replaced this one, and its own result counts.
        if (BackgroundWrite == write) ReportWrite(failure);
    }

    // One alert for a series of failures: the game tries again every few seconds.
    private void ReportWrite(Exception? failure)
    {
        var failedBefore = _lastWriteFailed;
        _lastWriteFailed = failure is not null;
        if (failure is null) return;

        Log.Exception(failure);
        if (!failedBefore) _problems.OnNext(IsDiskFull(failure) ? SaveProblem.DiskFull : SaveProblem.CannotWrite);
    }

    private static bool IsDiskFull(Exception failure)
    {
        const int WindowsHandleDiskFull = unchecked((int)0x80070027);
        const int WindowsDiskFull = unchecked((int)0x80070070);
        const int UnixNoSpace = 28;
        return failure is IOException && failure.HResult is WindowsHandleDiskFull or WindowsDiskFull or UnixNoSpace;
    }
}
