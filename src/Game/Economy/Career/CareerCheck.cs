namespace Game.Economy.Career;

/// <summary>The jobs form one ladder that a new player can step on, and every skill can be named and priced.</summary>
internal sealed class CareerCheck : DataCheck
{
    public override void Run(ResourceService tables, DataReport report)
    {
        JobPrototype? below = null;
        foreach (var (job, check) in report.Rows(tables.JobsPrototype))
        {
            check.Require(job.ID == $"{(below?.ID).ToInt() + 1}", "number the jobs from 1, in order and without gaps");
            if (below is null)
                check.Require(job is { RequiresKnowledge: 0, RequiresRespect: 0 }, "the first job must need nothing");
            else
                check.Require(job.RequiresKnowledge > below.RequiresKnowledge && job.RequiresRespect > below.RequiresRespect,
                    $"it needs {job.RequiresKnowledge} knowledge and {job.RequiresRespect} respect; "
                    + $"write more than the {below.RequiresKnowledge} and {below.RequiresRespect} of job {below.ID}");
            var lastIncome = below?.BaseMoneyIncome ?? 0;
            check.Require(job.BaseMoneyIncome > lastIncome, $"its BaseMoneyIncome is {job.BaseMoneyIncome}; write more than {lastIncome}");
            check.Text(job.Name);
            check.Text(job.Description);
            check.Text($"{job.Key}.role");
            check.Picture(job.Key);
            below = job;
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
