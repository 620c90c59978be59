namespace Game.Tutorial;

/// <summary>The tutorials that features wait for.</summary>
public static class TutorialIds
{
    /// <summary>The first tour; opens the rotating tasks, the drones and the doctor's visits.</summary>
    public const string Opening = "xyz_tutorial";

    /// <summary>Health, happiness and boosters; opens the welcome-back window.</summary>
    public const string Boosters = "booster_tutorial";
}
