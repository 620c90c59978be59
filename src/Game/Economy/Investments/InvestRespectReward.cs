namespace Game.Economy.Investments;

/// <summary>Pays a share of the respect that the player has when the reward is made.</summary>
public sealed class InvestRespectReward(IPlayerService player) : IOxaReward
{
    private int _amount;

    public IRewardInfo? Info => null;
    public OxaStatType OxaStat => OxaStatType.Money;

    public void Initialize(object? value) => _amount = (int)Math.Floor(player.Respect.Value * value.ConvertTo().Double());

    public void Apply(RewardSource source, float multiplier) => player.AddRespect((int)(_amount * multiplier));

    public string GetShortDescription() => $"{_amount} {Const.RichSprites.RESPECT}";
}
