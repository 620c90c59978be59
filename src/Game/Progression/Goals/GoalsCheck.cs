namespace Game.Progression.Goals;

/// <summary>Every goal can be started and paid, and no level runs out of goals that can be started at once.</summary>
internal sealed class GoalsCheck : DataCheck
{
    // Up to this level, the tutorials and the first tasks have the player buy and learn what the goals need.
    private const int LastLevelOfTutorials = 3;

    public override void Run(ResourceService tables, DataReport report)
    {
        var goals = tables.QuestPrototype;
        foreach (var (goal, check) in report.Rows(goals)) CheckRow(goal, check, tables);
        foreach (var id in QuestService.TutorialGoals) report.Row(goals.FileName, "the tutorial's goals").Id(goals, id);

        var slots = tables.Get(Const.Settings.NumberOfGoals);
        var startable = goals.Data.Values.Where(goal => goal.Probability > 0 && goal.Trigger.Type == nameof(EmptyQuestTrigger))
            .ToLookup(goal => goal.CharacterLevel);
        foreach (var level in tables.LevelsPrototype.Data.Values.Select(row => row.Level))
        {
            report.Row(goals.FileName, $"level {level}").Require(
                startable[level].Count() > slots, $"give it more than {slots} goals that need neither an item nor a feature");
        }
    }

    private static void CheckRow(QuestPrototype goal, RowCheck check, ResourceService tables)
    {
        check.Text(goal.Name);
        check.QuestKind(goal.QuestType);
        check.ShownRewards(goal.Rewards);
        // A goal that cannot be started keeps its slot, so in the end such goals would fill all of them.
        check.Require(goal.CharacterLevel <= LastLevelOfTutorials || goal.Trigger.Type == nameof(EmptyQuestTrigger),
            "who never buys that item or learns that skill could never start it; remove RBType and Skill Required");
        if (goal.RBType != "")
        {
            check.Require(
                tables.RespectBoostersPrototype.Data.Values.Any(item => $"{item.RBType}" == goal.RBType && item.RBTier >= goal.RBTier),
                $"nobody can own '{goal.RBType}' of tier {goal.RBTier}; name a ladder and a tier of respectBooster.json");
        }
        if (goal.SkillRequiredId != "" && check.Id(tables.SkillsPrototype, goal.SkillRequiredId))
        {
            var skill = tables.SkillsPrototype.Get(goal.SkillRequiredId);
            check.Require(goal.SkillRequiredValue <= skill.ProtMaxSkill,
                $"the skill ends at level {skill.ProtMaxSkill}; lower MinSkillValue");
            var respect = tables.LevelsPrototype.Data.Values.FirstOrDefault(row => row.Level == goal.CharacterLevel)?.CharLevelReq;
            check.Require(!tables.JobsPrototype.TryGet(skill.JobID, out var job) || job.RequiresRespect <= respect,
                "at this level, the skill's job can still be out of reach; name a skill of an earlier job");
        }
    }
}
