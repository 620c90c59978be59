namespace Game.Progression.TutorialQuests;

public sealed partial record TutorialQuestPrototype
{
    private protected override string Describe()
    {
        var text = LocalizationUtils.GetLocalizedString(Decription).Replace("<sprite name=", "").Replace(">", "").Replace("{0}", "X");
        return $"{base.Describe()} {text}";
    }
}
