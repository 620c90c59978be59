namespace Game.Progression.Achievements;

/// <summary>Every achievement can be reached and shown, and drawn people have all their names and layers.</summary>
internal sealed class AchievementsCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        var steps = tables.TutorialPrototype.Data.Values.SelectMany(tutorial => tutorial.Steps).Select(step => step.Id).ToHashSet();
        foreach (var (row, check) in report.Rows(tables.AchievementPrototype))
        {
            check.Kind<AchievementStateBase>(row.Type);
            check.Text(row.Description);
            check.ShownRewards(row.Rewards);
            if (row.Type == nameof(TutorialXCompleted))
                check.Require(steps.Contains(TableValue.Text(row.Value)), "name a step of tutorial.json");
            else
                check.Require(TableValue.IsNumber(row.Value, out var target) && target > 0, "give it a number above 0 as its Value");
            check.Require(
                !row.Rewards.Any(reward => reward.Type is nameof(HealthDeclineRateReward) or nameof(HappinessDeclineRateReward)),
                "decline multipliers add up while the player is away, so each further one speeds the decline up; pay something else");
            if (row.IsRandom) continue;
            check.Text(row.Name);
            check.Text(row.Surname);
            check.Picture(row.IconId);
        }

        var people = report.Row(tables.GeneralSettingsPrototype.FileName, "drawn people");
        var names = NameGenerator.AllNames(tables, Gender.male).Concat(NameGenerator.AllNames(tables, Gender.female));
        foreach (var key in names.SelectMany(name => new[] { name.NameId, name.SurnameId }).Distinct()) people.Text(key);
        foreach (var layer in PortraitGenerator.FromSettings(tables).AllLayers) people.Picture(layer);
    }
}
