namespace Game.Tests.App;

public class StartUpTests
{
    [Fact]
    public void A_new_game_and_a_played_one_start_run_and_restart_with_a_clean_log()
    {
        using (var fresh = TestGame.Start()) fresh.Restart().Run(5);

        using var game = TestGame.Playing();
        game.Run(60);
        game.Restart(after: TimeSpan.FromHours(3)).Run(5);
        Assert.Equal(typeof(GameplayGameState), game.Get<IGameStateService>().CurrentGameState);
    }
}
