namespace Game.Tests.App;

public sealed class FormattingTests
{
    [Fact]
    public void Countdowns_show_their_two_largest_units()
    {
        using var game = TestGame.Start();
        (double Seconds, string Plain, string WithZero, string Short, string Full)[] cases =
        [
            (-5, "", "00s", "00 s", "00 m : 00 s"),
            (0, "01s", "01s", "00 s", "00 m : 00 s"),
            (45, "45s", "45s", "45 s", "00 m : 45 s"),
            (60, "01m", "01m 00s", "01 m", "01 m : 00 s"),
            (90, "01m 30s", "01m 30s", "02 m", "01 m : 30 s"),
            (7510, "02h 05m", "02h 05m", "02 h", "02 h : 05 m : 10 s"),
            (120 * 86400 + 23 * 3600, "120d 23h", "120d 23h", "120 d", "120 d : 23 h : 00 m"),
        ];
        foreach (var (seconds, plain, withZero, shortTimer, fullTimer) in cases)
        {
            var span = TimeSpan.FromSeconds(seconds);
            Assert.Equal(plain, span.ToOxaString());
            Assert.Equal(withZero, span.ToOxaString(showZeroNum: true));
            Assert.Equal(shortTimer, span.ToShortTimer());
            Assert.Equal(fullTimer, span.ToFullTimer());
        }

        Assert.Equal("02h:05m 02:05", $"{new TimeSpan(2, 5, 10).ToTimerWithoutSpaces()} {new TimeSpan(2, 5, 10).ToTimerWithoutSymbol()}");
        Assert.Equal("infinite", TimeSpan.MaxValue.ToOxaString());
    }

    [Theory]
    [InlineData(12.34, "12.3")]
    [InlineData(999.6, "1000")]
    [InlineData(-1470.4, "-1470")]
    public void Percentages_have_no_units(double percent, string text) => Assert.Equal(text, percent.ToPercentOxaString());

    [Theory]
    [InlineData("0,5", 0.5)]
    [InlineData(" 0.5 ", 0.5)]
    [InlineData("1,234.5", 1234.5)]
    [InlineData("abc", 0)]
    [InlineData("", 0)]
    [InlineData(null, 0)]
    [InlineData(true, 1)]
    [InlineData(12L, 12)]
    public void Balance_values_read_as_numbers(object? value, double number) => Assert.Equal(number, value.ConvertTo().Double());

    [Fact]
    public void Whole_numbers_round_to_even_and_refuse_fractional_text()
    {
        Assert.Equal(2, 2.5.ConvertTo().Int());
        Assert.Equal(4, 3.5.ConvertTo().Int());
        Assert.Equal(7, "7".ConvertTo().Long());
        Assert.Throws<FormatException>(() => "1,5".ConvertTo().Int());
    }

    [Theory]
    [InlineData(new[] { 1f, 1, 2 }, 0.25f, 0)]
    [InlineData(new[] { 1f, 1, 2 }, 0.3f, 1)]
    [InlineData(new[] { 1f, 1, 2 }, 0.6f, 2)]
    [InlineData(new[] { 0f, 0 }, 0.5f, 0)]
    [InlineData(new[] { 1f, 5e-8f, 5e-8f, 5e-8f, 0 }, 1, 3)]
    public void The_weighted_pick_always_finds_an_element(float[] weights, float draw, int picked) =>
        Assert.Equal(picked, weights.Select((_, index) => (int?)index).ElementByWeight(index => weights[index!.Value], draw));
}
