namespace Game.Progression.InvestGoals;

/// <summary>Creates investment goals from their class names.</summary>
public interface IInvestGoalFactory
{
    /// <summary>A new goal without a row; null, with an error in the log, for an unknown name.</summary>
    InvestGoal? Create(string name);
}

/// <inheritdoc cref="IInvestGoalFactory"/>
public sealed class InvestGoalFactory : IInvestGoalFactory
{
    public InvestGoal? Create(string name) => DiFactory<InvestGoal>.Create(name);
}
