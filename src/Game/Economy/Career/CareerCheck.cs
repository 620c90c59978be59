namespace Game.Economy.Career;

/// <summary>The jobs form one ladder that a new player can step on, and every skill can be named and priced.</summary>
internal sealed class CareerCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        var rung = 0;
        foreach (var (job, check) in report.Rows(tables.JobsPrototype))
        {
            rung++;
            check.Require(job.ID == $"{rung}", "number the jobs from 1, in order and without gaps");
            check.Require(rung > 1 || job is { RequiresKnowledge: 0, RequiresRespect: 0 }, "the first job must need nothing");
            check.Require(job.BaseMoneyIncome > 0, "give it an income");
            check.Text(job.Name);
            check.Text(job.Description);
            check.Text($"{job.Key}.role");
            check.Picture(job.Key);
        }

        foreach (var (skill, check) in report.Rows(tables.SkillsPrototype))
        {
            check.Id(tables.JobsPrototype, skill.JobID);
            check.Text(skill.Name);
            check.Require(skill.ProtMaxSkill > 0 && skill.PriceAt(0) > 0 && double.IsFinite(skill.PriceAt(skill.ProtMaxSkill)),
                "its prices cannot be worked out; set BaseCost, Coef and ProtMaxSkill above 0");
        }
    }
}
