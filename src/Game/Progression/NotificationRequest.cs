namespace Game.Progression;

/// <summary>What the banners of the photo feed announce.</summary>
public static class NotificationRequest
{
    /// <summary>Any announcement.</summary>
    public abstract record Base;

    /// <summary>New followers, as the ids of their achievements in the order in which they were noticed.</summary>
    public sealed record Achivement(IReadOnlyList<string> AchivementKeys, Action? OnShow = null) : Base, IGotReadOnlyName
    {
        string IGotReadOnlyName.GetReadOnlyName() => $"Achvmnt {AchivementKeys.FirstOrDefault()} +{AchivementKeys.Count}";
    }

    /// <summary>A neighbour who asks for advice.</summary>
    public sealed record StoryUnlocked(StoryEventPrototype Story) : Base, IGotReadOnlyName
    {
        string IGotReadOnlyName.GetReadOnlyName() => Story.Name;
    }
}
