namespace Game.Tests.Monetization;

public sealed class GamesServiceTests
{
    private static readonly StoreSaveData Copy = new([1, 2, 3], "Level 3", TimeSpan.FromHours(1), default);

    [Fact]
    public void The_saved_game_and_the_achievements_are_found_again_after_a_restart()
    {
        using var game = TestGame.WithoutWindows();
        var account = game.Get<IStoreGamesManager>();
        Assert.Equal((StoreSignInStatus.Success, "Local profile"), (account.SignInStatus, account.PlayerName));
        account.Save(Copy);
        account.ReportCompletedAchievement("done");
        account.IncrementAchievementProgress("stepped", 2);
        account.IncrementAchievementProgress("stepped", 3);
        account.RevealAchievement("stepped");
        game.Step(5);

        game.Restart().Step(2);
        Assert.Equal(Copy.Data, Load(game).Data);
        IReadOnlyList<PlatformAchievement> achievements = [];
        game.Get<IPlatformGamesService>().LoadAchievements(all => achievements = all);
        game.Step();
        Assert.Equal([new("done", 100, 0, Hidden: false), new("stepped", 0, 5, Hidden: false)], achievements);
    }

    [Fact]
    public void Nothing_is_saved_before_the_sign_in_and_a_load_without_a_copy_is_answered_with_an_error()
    {
        using var game = TestGame.WithoutWindows();
        game.ExpectError("user is not signed in").ExpectError("Trying to load game failed");
        new AndroidStoreGamesManager(game.Get<IPlatformGamesService>()).Save(Copy);
        game.Step(5);

        Assert.Equal(new StoreLoadData(null, StoreLoadResult.Error), Load(game));
    }

    private static StoreLoadData Load(TestGame game)
    {
        using var answers = game.Get<IStoreGamesManager>().LoadCompleted.ToLiveList();
        game.Get<IStoreGamesManager>().Load();
        game.Step(5);
        return Assert.Single(answers);
    }
}
