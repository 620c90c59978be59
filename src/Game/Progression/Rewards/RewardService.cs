namespace Game.Progression.Rewards;

/// <inheritdoc cref="IRewardService"/>
public sealed partial class RewardService(IRewardFactory factory) : IRewardService, IService
{
    public static string GetColorBy(string goodColor, string badColor, OxaStatType statType, double value) => statType switch
    {
        OxaStatType.HealthDeclineRate or OxaStatType.HappinessDeclineRate => value > 1 ? badColor : goodColor,
        OxaStatType.MoneyMult => value > 1 ? goodColor : badColor,
        _ => value > 0 ? goodColor : badColor,
    };

    public void Grant(RewardPrototype prototype, RewardSource source) => Grant(prototype.Type, prototype.Value, source);

    public void Grant(string type, object? value, RewardSource source) => CreateReward(type, value).Apply(source, 1);

    public void Grant(IEnumerable<RewardPrototype>? prototypes, RewardSource source, float multiplier = 1)
    {
        if (prototypes is null) Log.Error($"List of rewards for {source} is null");
        foreach (var prototype in prototypes ?? []) Log.Guard(() => CreateReward(prototype).Apply(source, multiplier));
    }

    public IReward GetRandomReward(IEnumerable<RewardWeightedPrototype> rewards) => CreateReward(
        rewards.RandomElementByWeight(reward => reward.Weight) ?? throw new ArgumentException("The list is empty", nameof(rewards)));

    public IReward CreateReward(RewardPrototype prototype) => CreateReward(prototype.Type, prototype.Value);

    public IReward CreateReward(string type, object? value)
    {
        var reward = factory.Create(type) ?? throw new ArgumentException($"There is no reward '{type}'", nameof(type));
        reward.Initialize(value);
        return reward;
    }

    public IReward? GetReward(RewardPrototype prototype) => factory.Create(prototype.Type);

    public string GetDescriptionFor(IOxaReward reward, string goodColor, string badColor)
    {
        // The info of such a reward has only the range from which its amount was drawn.
        var value = (reward as SpreadedRewardBase)?.Amount ?? reward.Info?.Value
            ?? throw new ArgumentException($"{reward.GetType().Name} has nothing to show", nameof(reward));
        var stat = reward.OxaStat;
        var number = NotationConverter.FormatNumber(Math.Abs(value), 4);
        var unit = stat is OxaStatType.Health or OxaStatType.Happiness ? "%" : "";
        var line = stat is OxaStatType.HealthDeclineRate or OxaStatType.HappinessDeclineRate or OxaStatType.MoneyMult
            ? $" {stat.Tag()} x{number}"
            : $"{(value > 0 ? '+' : '-')} {stat.Tag()} {number}{unit}";
        return line.Colored(GetColorBy(goodColor, badColor, stat, value)) + "\n";
    }
}
