using System.Security.Cryptography;
using System.Text;

namespace Game.Analytics;

/// <summary>The names of an event: its key and, if there is one, the matching standard event of the social network.</summary>
public sealed record EventKeyTokens(string KEY, string SN = "")
{
    /// <summary>The name under which the attribution service knows the event.</summary>
    /// <remarks>Calculated on first access, because the first hash loads the system's cryptography library.</remarks>
    public string Attribution_TOKEN { get => field ??= TokenFor(KEY); init; }

    /// <summary>Six letters and digits, derived from the key. A real attribution service would assign them.</summary>
    public static string TokenFor(string key) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(key)), 0, 3);
}

/// <summary>The standard events of the social network.</summary>
public static class FriendnetEvents
{
    public const string CompletedRegistration = "completed_registration";
    public const string LevelAchieved = "level_achieved";
    public const string AchievementUnlocked = "achievement_unlocked";
    public const string SpentCredits = "spent_credits";
    public const string TutorialCompletion = "tutorial_completion";
    public const string ContentView = "content_view";
}
