namespace Game.Tests.Economy;

public sealed class CareerTests : EconomyTest
{
    [Theory]
    [InlineData(0.5, 2, 0, 0.5)]
    [InlineData(0.5, 2, 3, 2.14)]
    [InlineData(100, 4, 0, 100)]
    [InlineData(100, 4, 2, 1000)]
    public void A_skills_price_follows_one_of_two_curves(double baseCost, double coef, int level, double price) =>
        Assert.Equal(price, new SkillPrototype { BaseCost = baseCost, Coef = coef, ProtMaxSkill = 10 }.PriceAt(level));

    [Fact]
    public void The_tutorials_skill_takes_what_is_in_the_pocket()
    {
        Money.Set(Skills.GetSkillPrice("1") - 1);
        Skills.BuySkill("1");
        Assert.Equal(0, Skills.GetStateBy("1")!.Level);

        Skills.BuySkill("1", bypassPrice: true);
        Assert.Equal((1, 0), (Skills.GetStateBy("1")!.Level, Money.Value));
        Assert.Equal(Tables.SkillsPrototype.Get("1").CapitalizationReward, Player.Knowledge.Value);
    }

    [Fact]
    public void Skills_of_earlier_jobs_keep_raising_the_income_and_stop_at_their_highest_level()
    {
        Setup.InJob("3");
        var skill = Tables.SkillsPrototype.Get("1");
        Money.Set(1e6);
        Crystals.Set(5);
        for (var i = 0; i <= skill.ProtMaxSkill; i++)
            Skills.BuySkill("1");
        Assert.True(Skills.TryMultiplySkill("1", 10, 5));
        Assert.False(Skills.TryMultiplySkill("2", 10, 5));

        Game.Restart();

        var expected = Jobs.GetJob("3").BaseMoneyIncome * (1 + skill.BonusIncome * skill.ProtMaxSkill * 10);
        Assert.Equal(expected, Jobs.TotalIncome.CurrentValue, 6);
    }

    [Fact]
    public void A_job_needs_both_knowledge_and_respect()
    {
        Setup.InJob("1");
        var next = Jobs.GetNextJob()!;
        Player.AddKnowledge(next.RequiresKnowledge);
        Game.ExpectError("Job not possible 2");
        Jobs.OpenJob(next);
        Assert.False(Jobs.IsJobUnlocked("2"));

        Player.AddRespect((int)next.RequiresRespect);
        Jobs.OpenJob(next);

        Assert.Equal(["1", "2"], Jobs.GetUnlockedJobs().Select(job => job.ID));
        Assert.Equal((next.BaseMoneyIncome, "3"), (Jobs.TotalIncome.CurrentValue, Jobs.GetNextJob()!.ID));
    }

    [Fact]
    public void The_saved_job_is_kept_while_the_table_of_jobs_does_not_load()
    {
        Setup.InJob("3");
        Setup.Tables["jobs"] = "{";
        Game.ExpectError("jobs").ExpectError("A table is a JSON array of rows");
        Assert.Null(Jobs.CurrentJob.CurrentValue);
        Game.Close();

        Setup.Tables.Remove("jobs");

        Assert.Equal("3", Game.Restart().Jobs.CurrentJob.CurrentValue?.ID);
    }

    [Fact]
    public void A_save_from_other_tables_keeps_the_nearest_job_and_gains_the_missing_skills()
    {
        Setup.InJob("99");
        Setup.Save["SkillService/_skillStates"] = """[{"ID":"gone","Level":4},{"ID":"2","Level":3,"Multiplier":1.0}]""";

        var bonus = 3 * Tables.SkillsPrototype.Get("2").BonusIncome;
        Assert.Equal(Tables.JobsPrototype.Data.Values.Last().BaseMoneyIncome * (1 + bonus), Jobs.TotalIncome.CurrentValue, 6);
        Assert.Null(Jobs.GetNextJob());
        Assert.Equal(0, Skills.GetStateBy("1")!.Level);
    }
}
