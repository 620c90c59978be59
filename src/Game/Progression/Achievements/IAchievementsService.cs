using System.Diagnostics.CodeAnalysis;
using Game.Screens.Features.PhotoFeed;

namespace Game.Progression.Achievements;

/// <summary>The achievements, shown as followers in the photo feed. Each completed one is paid and announced once.</summary>
public interface IAchievementsService : IService
{
    int EventsTotal { get; }

    int EventsCompleted { get; }

    /// <summary>Every achievement by its id, in the order of the table.</summary>
    IReadOnlyDictionary<string, AchievementStateBase> AllEvents { get; }

    /// <summary>False while a new follower waits to be seen in the achievements tab.</summary>
    bool AlertAchievementShown { get; set; }

    /// <summary>The tab on which the photo feed was left.</summary>
    WoolTypedView.Tab CurrentTab { get; set; }

    Observable<string> AchievementUnlocked { get; }

    /// <summary>The completed ones, newest first, then the others in the order of the table.</summary>
    List<AchievementStateBase> GetOrderedAchievements();

    /// <summary>What the followers who still wait for their banner gave of health or happiness, in per cent of its maximum.</summary>
    double GetUnannouncedGift(OxaStatType stat);

    /// <summary>Hands over all followers that wait for a banner; they then count as shown.</summary>
    bool TryGetNotificationRequest([NotNullWhen(true)] out NotificationRequest.Achivement? request);
}
