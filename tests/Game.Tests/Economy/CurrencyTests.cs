namespace Game.Tests.Economy;

public sealed class CurrencyTests : EconomyTest
{
    [Fact]
    public void Spending_takes_what_is_there_and_only_additions_count_as_earned()
    {
        using var spent = Money.Spent.ToLiveList();

        Money.Spend(15);
        Money.Value = 30;
        Money.Set(100);
        Game.Restart();

        Assert.Equal([10], spent);
        Assert.Equal((100, 40), (Money.Value, Money.LifeTime.CurrentValue));
        Assert.Equal(30, Game.Get<IPlayerStatisticsService>().EarnedForCareer.CurrentValue);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(double.NaN)]
    [InlineData(double.PositiveInfinity)]
    public void No_amount_spoils_a_currency(double amount)
    {
        var currency = new BaseCurrency(10);

        currency.Add(amount);
        Assert.Equal(10, currency.Value);

        currency.Set(amount);
        Assert.InRange(currency.Value, 0, double.MaxValue);
    }
}
