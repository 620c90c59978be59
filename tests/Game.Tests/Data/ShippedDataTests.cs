namespace Game.Tests.Data;

public sealed class ShippedDataTests
{
    [Fact]
    public void The_shipped_tables_and_texts_have_no_faults()
    {
        using var game = TestGame.Start();
        var faults = DataChecks.Run(game.Tables);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
