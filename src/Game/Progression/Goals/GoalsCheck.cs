namespace Game.Progression.Goals;

/// <summary>Every goal can be started and paid, and no level runs out of goals.</summary>
internal sealed class GoalsCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        var goals = tables.QuestPrototype;
        foreach (var (goal, check) in report.Rows(goals)) CheckRow(goal, check, tables);
        foreach (var id in QuestService.TutorialGoals) report.Row(goals.FileName, "the tutorial's goals").Id(goals, id);

        var slots = tables.Get(Const.Settings.NumberOfGoals);
        var drawable = goals.Data.Values.Where(goal => goal.Probability > 0).ToLookup(goal => goal.CharacterLevel);
        foreach (var level in tables.LevelsPrototype.Data.Values.Select(row => row.Level))
            report.Row(goals.FileName, $"level {level}").Require(drawable[level].Count() > slots, $"give it more than {slots} goals");
    }

    private static void CheckRow(QuestPrototype goal, RowCheck check, ResourceService tables)
    {
        check.Text(goal.Name);
        check.QuestKind(goal.QuestType);
        check.ShownRewards(goal.Rewards);
        if (goal.RBType != "")
        {
            check.Require(
                tables.RespectBoostersPrototype.Data.Values.Any(item => $"{item.RBType}" == goal.RBType && item.RBTier >= goal.RBTier),
                $"nobody can own '{goal.RBType}' of tier {goal.RBTier}; name a ladder and a tier of respectBooster.json");
        }
        if (goal.SkillRequiredId != "" && check.Id(tables.SkillsPrototype, goal.SkillRequiredId))
        {
            var highest = tables.SkillsPrototype.Get(goal.SkillRequiredId).ProtMaxSkill;
            check.Require(goal.SkillRequiredValue <= highest, $"the skill ends at level {highest}; lower MinSkillValue");
        }
    }
}
