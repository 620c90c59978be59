namespace Game.Progression.Achievements;

public sealed partial record AchievementPrototype : IGotReadOnlyName
{
    string IGotReadOnlyName.GetReadOnlyName() => Rewards is [var reward, ..] ? $"{ID}  Reward: {reward.GetNameForInspector()}" : $"{ID} ";
}
