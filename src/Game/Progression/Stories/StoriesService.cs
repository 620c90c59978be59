using System.Diagnostics.CodeAnalysis;

namespace Game.Progression.Stories;

/// <inheritdoc cref="IStoriesService"/>
public abstract partial class StoriesService(ResourceService resources) : IStoriesService, IAutoPersistent
{
    private const float SecondsBetweenChecks = 0.5f;

    private readonly ReactiveProperty<int> _version = new();
    private readonly Gate.PlexoTimeScaled _checkDelay = new();

    // Not private: the save looks for fields on the derived class.
    [Persistent] private protected List<string> _completedStories = [];
    [Persistent] private protected List<string> _unlockedStories = [];
    [Persistent] private protected List<string> _storyUnlockTriggers = [];
    [Persistent] private protected List<string> _unlockedStoriesNotificationsShown = [];

    public ReadOnlyReactiveProperty<int> Version => _version;

    [Inject] private IAnalyticService Analytics { get; set; } = null!;

    private protected Dictionary<string, StoryEventPrototype>.ValueCollection Stories => resources.StoriesPrototype.Data.Values;

    public bool IsTriggerUnlocked(string trigger) => _storyUnlockTriggers.Contains(trigger);

    public bool IsCompleted(string storyId) => _completedStories.Contains(storyId);

    public bool CanShow(StoryEventPrototype story) => !IsCompleted(story.ID) && IsUnlocked(story);

    public bool HasNext() => GetNext() is not null;

    public StoryEventPrototype? GetNext() => Stories.FirstOrDefault(CanShow);

    public List<StoryEventPrototype> GetUnlockedStories() => [.. Stories.Where(CanShow)];

    public bool IsStoryAlertHandled() => GetUnlockedStories().Count == 0;

    public bool TryGetNotificationRequest([NotNullWhen(true)] out NotificationRequest.StoryUnlocked? request)
    {
        request = null;
        if (!_checkDelay.TryUpdateIfTimePassed(SecondsBetweenChecks)) return false;
        foreach (var story in Stories)
        {
            if (!CanShow(story) || !MarkAnnounced(story)) continue;
            Analytics.LogStoryAppeared(story.ID);
            request = new(story);
        }
        if (request is not null) _version.Value++;
        return request is not null;
    }

    public void DismissAllNotifications()
    {
        foreach (var story in Stories.Where(IsUnlocked)) MarkAnnounced(story);
        _version.Value++;
    }

    public Task Reset()
    {
        _completedStories = [];
        _unlockedStories = [];
        _storyUnlockTriggers = [];
        _unlockedStoriesNotificationsShown = [];
        _version.Value++;
        return Task.CompletedTask;
    }

    private bool IsUnlocked(StoryEventPrototype story)
    {
        if (_unlockedStories.Contains(story.ID)) return true;
        if (!story.Conditions.TrueForAll(static condition => condition.IsMet())) return false;
        _unlockedStories.Add(story.ID);
        return true;
    }

    private bool MarkAnnounced(StoryEventPrototype story) => _unlockedStoriesNotificationsShown.AddIfNew(story.ID);
}

/// <summary>The stories service of this game; its name is part of the save keys.</summary>
public sealed partial class BizlarkStoriesService(ResourceService resources) : StoriesService(resources);
