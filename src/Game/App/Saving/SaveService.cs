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

    private readonly ReplaySubject<SaveProblem> _problems = new();
    private SaveParticipant[] _saveList = [];
    private SaveJson _json = null!;
    private SaveFile _file = null!;
    private ProgressSaver _saver = null!;
    private bool _progressInvalidated;
    private bool _tutorialCanSave = true;
    private SaveProblem? _reportedLoss;
    private float _sinceAutosave;

    [Inject] private ILifeCycleService LifeCycle { get; set; } = null!;
    [Inject] private ILoadingService Loading { get; set; } = null!;
    [Inject] private IGameEventsService GameEvents { get; set; } = null!;

    public LoadingState LoadingState { get; private set; }

    public TwFile.RelativeLocation SaveLocation { get; } = new(FOLDER_NAME, FILE_NAME, AS_BYTES);

    public Observable<SaveProblem> Problems => _problems;

    public bool IsUnavailable { get; private set; }

    internal SaveMethod Method
    {
        get => _saver.Method;
        set => _saver.Method = value;
    }

    /// <inheritdoc cref="ProgressSaver.InBackground"/>
    internal Task BackgroundWrite => _saver.InBackground;

    private bool IsAutosaveEnabled => !_progressInvalidated && _tutorialCanSave;

    // While loading, some services still hold defaults, which would overwrite the player's progress.
    private bool IsStateLoaded => Loading is { IsFinished: true, HasFailed: false };

    public void Prepare()
    {
        var services = container.ResolveAll<ISaveLoaded>().OrderBy(service => service.LoadOrder);
        _saveList = [.. services.Select(service => new SaveParticipant(service))];
        _json = new SaveJson(_saveList.SelectMany(participant => participant.NamedTypes));
        _file = new SaveFile(TwFile.Load.FromPersistentPath.FullPath(SaveLocation));
        _saver = new ProgressSaver(_saveList, new SaveWriter(_json), _file, _problems.OnNext);
    }

    public async Task Initialize()
    {
        LoadingState = LoadingState.Loading;
        LifeCycle.ApplicationPause.Where(paused => paused).Subscribe(_ => TrySave());
        LifeCycle.ApplicationQuitStream.Subscribe(_ => SaveOnQuit());
        LifeCycle.LateUpdateStream.Subscribe(_ => AutosaveIfDue(Time.UnscaledDeltaTime));
        SubscribeGameEvents();

        await LoadWhenAvailable();
        if (_reportedLoss is null && Enum.TryParse(Preferences.GetString(UnshownLossKey), out SaveProblem unshown)) Report(unshown);
        LoadingState = LoadingState.Loaded;
    }

    public void Load() => Load(isLastAttempt: true);

    public void ReportLoss() => KeepCopyAndReport(SaveProblem.PartlyLost);

    public void MarkLossAsShown() => Preferences.SetString(UnshownLossKey, "");

    public bool ForceSave() => IsStateLoaded && _saver.SaveAtOnce() is null;

    public void SaveOrQuit()
    {
        if (_saver.SaveAtOnce() is OtherProgressException) World.Current.RequestQuit();
        else _saver.ForgetProblem();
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
        if (IsAutosaveEnabled && IsStateLoaded) _saver.SaveOnClosing();
        else _saver.FinishOnClosing();

        // Whoever starts the game again finds the other progress, so nothing will be missing there.
        if (_saver.Problem is null or SaveProblem.OtherProgress) return;

        // No alert can be shown any more, so the next start shows it.
        Log.Error("The game was closed, but its latest progress could not be saved.");
        Preferences.SetString(UnshownLossKey, SaveProblem.ClosedUnsaved.ToString());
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

    private void AutosaveIfDue(float frameSeconds)
    {
        _sinceAutosave += frameSeconds;
        if (_sinceAutosave < AutosaveSeconds || !BackgroundWrite.IsCompleted || !IsAutosaveEnabled || !IsStateLoaded) return;

        _sinceAutosave = 0;
        _saver.SaveInBackground();
    }
}
