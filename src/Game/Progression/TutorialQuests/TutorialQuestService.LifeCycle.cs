namespace Game.Progression.TutorialQuests;

public sealed partial class TutorialQuestService
{
    private TutorialQuestServiceSave? _unrestored;

    public Type SaveType => typeof(TutorialQuestServiceSave);

    public object GetSave() => _unrestored ?? new TutorialQuestServiceSave
    {
        TutorialQuestEnabled = _enabled.Value,
        QuestSaves = [.. _quests.Select(quest => quest.GetSave())],
        FinishedQuests = [.. _finished],
        ShortQuestCount = ShortQuestsClaimed.Value,
        LongQuestCount = LongQuestsClaimed.Value,
    };

    // Tasks subscribe to objects that loading replaces, so they are created in OnSaveLoaded, when every service has its saved state.
    public void LoadSave(object save) => _unrestored = (TutorialQuestServiceSave)save;

    public void LoadDefaults() => _unrestored = null;

    public async Task OnSaveLoaded()
    {
        SubscribeGameEvents();
        Restore(_unrestored ?? new());
        _unrestored = null;
        await Wait.Until(() => LifeCycle.IsReadyGameTime.CurrentValue);
    }

    public Task Reset()
    {
        SubscribeGameEvents();
        _current = null;
        _enabled.Value = false;
        _finished.Clear();
        ShortQuestsClaimed.Value = 0;
        LongQuestsClaimed.Value = 0;
        _quests.ForEach(quest => quest.Reset());
        return Task.CompletedTask;
    }

    private void Restore(TutorialQuestServiceSave save)
    {
        foreach (var row in resources.TutorialQuestPrototype.Data.Values)
        {
            if (factory.Create(row) is not { } quest) continue;
            if (save.QuestSaves.Find(saved => saved.Prototype?.ID == row.ID) is { } saved) LoadOrReset(quest, saved);
            _quests.Add(quest);
        }
        _finished.AddRange(save.FinishedQuests);
        ShortQuestsClaimed.Value = save.ShortQuestCount;
        LongQuestsClaimed.Value = save.LongQuestCount;
        _enabled.Value = save.TutorialQuestEnabled;
    }

    private void LoadOrReset(QuestBase quest, QuestSave saved)
    {
        if (Log.Guard(saved, quest.Load, quest.Prototype.ID)) return;
        quest.Reset();
        Saves.ReportLoss();
    }

    private void SubscribeGameEvents() =>
        GameEvents.Subscribe(GameEventType.enableTutorialQuestView, () => _enabled.Value = true, tutorialEvent: true);
}

/// <summary>The saved tasks and the counters of their rotation.</summary>
public sealed record TutorialQuestServiceSave
{
    public bool TutorialQuestEnabled { get; init; }

    public List<QuestSave> QuestSaves { get; init; } = [];

    public List<string> FinishedQuests { get; init; } = [];

    public int ShortQuestCount { get; init; }

    public int LongQuestCount { get; init; }
}
