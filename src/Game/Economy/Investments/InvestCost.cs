namespace Game.Economy.Investments;

/// <summary>The price of a stake, in one of the player's balances.</summary>
public abstract class InvestCost
{
    /// <summary>A whole number, at least 1.</summary>
    public double Value { get; set => field = Math.Max(1, Math.Round(value)); }

    public double ExchangeRate { get; set; }
    public abstract OxaStatType Currency { get; }
    public abstract SpriteName SpriteID { get; }
    protected abstract double Balance { get; set; }

    public bool CanAfford() => Value <= Balance;

    public void Subtract() => Balance = Math.Max(0, Balance - Value);
}

/// <summary>A stake paid in money.</summary>
public sealed class MoneyCost(IMoneyService money) : InvestCost
{
    public override OxaStatType Currency => OxaStatType.Money;
    public override SpriteName SpriteID => Const.RichSprites.Coin.Sprite;
    protected override double Balance { get => money.Money.Value; set => money.Money.Value = value; }
}

/// <summary>A stake paid in respect.</summary>
public sealed class RespectCost(IPlayerService player) : InvestCost
{
    public override OxaStatType Currency => OxaStatType.Respect;
    public override SpriteName SpriteID => Const.RichSprites.RESPECT;
    protected override double Balance { get => player.Respect.Value; set => player.Respect.Value = value; }
}

/// <summary>A stake paid in knowledge.</summary>
public sealed class KnowledgeCost(IPlayerService player) : InvestCost
{
    public override OxaStatType Currency => OxaStatType.Knowledge;
    public override SpriteName SpriteID => Const.RichSprites.Knowladge.Sprite;
    protected override double Balance { get => player.Knowledge.Value; set => player.Knowledge.Value = value; }
}
