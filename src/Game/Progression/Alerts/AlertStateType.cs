namespace Game.Progression.Alerts;

/// <summary>What an attention badge shows.</summary>
public enum AlertStateType
{
    None = 0,
    New = 1,
    Update = 2,
    Finish = 3,
    InProgress = 4,
}
