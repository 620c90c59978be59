namespace Game.Tutorial.Triggers;

public sealed partial class LevelGainedTutorialTrigger : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => $"On Level >= {_targetLevel}";
}
