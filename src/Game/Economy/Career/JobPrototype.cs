namespace Game.Economy.Career;

/// <summary>A row of the table "jobs".</summary>
public sealed partial record JobPrototype : IId
{
    /// <summary>The job's place on the ladder: "1", "2" and so on without gaps.</summary>
    public string ID { get; init; } = null!;

    /// <summary>The name by which tutorials, texts and pictures know the job.</summary>
    public string Key { get; init; } = "";

    public string Name { get; init; } = "";
    public string Description { get; init; } = "";

    /// <summary>Money for each income cycle, before skills.</summary>
    public double BaseMoneyIncome { get; init; }

    public double RequiresKnowledge { get; init; }
    public double RequiresRespect { get; init; }

    /// <summary>Health lost in each income cycle while this is the current job.</summary>
    public double HealthDeclineRate { get; init; }
}
