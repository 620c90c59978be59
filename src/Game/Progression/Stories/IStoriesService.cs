using System.Diagnostics.CodeAnalysis;

namespace Game.Progression.Stories;

/// <summary>The stories of the photo feed. A query has a side effect: stories whose conditions hold then stay unlocked.</summary>
public interface IStoriesService : IService, IResetable
{
    /// <summary>Incremented after every change that views must show.</summary>
    ReadOnlyReactiveProperty<int> Version { get; }

    bool IsTriggerUnlocked(string trigger);

    bool IsCompleted(string storyId);

    /// <summary>Whether the story is unlocked and not yet answered.</summary>
    bool CanShow(StoryEventPrototype story);

    bool HasNext();

    StoryEventPrototype? GetNext();

    List<StoryEventPrototype> GetUnlockedStories();

    /// <summary>True when no story waits for an answer.</summary>
    bool IsStoryAlertHandled();

    /// <summary>Takes the price and answers the story; <paramref name="onDone"/> gets null when the price was not paid.</summary>
    void StartActionSelectAsync(StoryEventPrototype story, StoryActionPrototype option, Action<StoryResult?> onDone);

    /// <summary>Marks every newly unlocked story as announced, and asks for a banner for the last of them.</summary>
    bool TryGetNotificationRequest([NotNullWhen(true)] out NotificationRequest.StoryUnlocked? request);

    void DismissAllNotifications();
}
