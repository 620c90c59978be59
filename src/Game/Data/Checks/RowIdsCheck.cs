namespace Game.Data.Checks;

/// <summary>The tables have the rows of <see cref="RowIds"/>.</summary>
internal sealed class RowIdsCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        Check(typeof(RowIds.Jobs), "jobs", tables.JobsPrototype.Data.Values.Select(job => job.Key));
        Check(typeof(RowIds.Skills), "skills", tables.SkillsPrototype.Data.Keys);
        Check(typeof(RowIds.Boosters), "booster", tables.BoosterPrototype.Data.Keys);
        Check(typeof(RowIds.RespectBoosters), "respectBooster", tables.RespectBoostersPrototype.Data.Keys);
        Check(typeof(RowIds.PremiumBoosters), "premium_booster", tables.PremiumBoosterPrototype.Data.Keys);
        Check(typeof(RowIds.Offers), "active_in_shop", tables.IAPOfferPrototype.Data.Keys);
        Check(typeof(RowIds.Goals), "quest", tables.QuestPrototype.Data.Keys);
        Check(typeof(RowIds.Tasks), "tutorial_quest", tables.TutorialQuestPrototype.Data.Keys);
        Check(typeof(RowIds.Tutorials), "tutorial", tables.TutorialPrototype.Data.Keys);

        void Check(Type group, string table, IEnumerable<string> rows)
        {
            foreach (var id in group.GetFields().Select(field => (string)field.GetValue(null)!).Except(rows))
                report.Row(table, id).Require(false, $"code refers to this row; add it again, or change RowIds.{group.Name}");
        }
    }
}
