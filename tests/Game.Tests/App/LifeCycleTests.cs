using R3.Collections;

namespace Game.Tests.App;

public sealed class LifeCycleTests
{
    private static readonly TimeSpan Hour = TimeSpan.FromHours(1);

    [Fact]
    public void The_clock_ticks_and_keeps_up_with_the_device_at_any_frame_rate()
    {
        using var game = TestGame.Start();
        var life = game.Get<ILifeCycleService>();
        var seconds = 0;
        var halfMinutes = 0;
        var playTimeBefore = life.TotalPlayTime;
        life.SecondTick.Subscribe(_ => seconds++);
        life.HalfMinuteTick.Subscribe(_ => halfMinutes++);

        game.World.Run(30, frameSeconds: 0.03);
        game.World.Run(30, frameSeconds: 0.3);

        Assert.Equal(60, seconds);
        Assert.Equal(2, halfMinutes);
        Assert.Equal(TimeSpan.FromMinutes(1), life.TotalPlayTime - playTimeBefore);
        Assert.InRange((Clock.Now - life.GameDateTime).TotalSeconds, 0, 0.6);
    }

    [Theory]
    [InlineData("minimised")]
    [InlineData("computer asleep")]
    [InlineData("during a video")]
    public void An_absence_is_paid_once(string how)
    {
        using var game = TestGame.Playing();
        var paid = Payments(game);
        if (how == "during a video") game.Get<IGameStateService>().ChangeState(new RewardedVideoGameState());

        if (how == "computer asleep") game.World.PassTime(Hour);
        else game.StayAway(Hour);
        game.Run(1);
        game.Get<IGameStateService>().ChangeState(new GameplayGameState());

        Assert.InRange(Assert.Single(paid).TotalSeconds, 3600, 3601);
        Assert.Equal(typeof(GameplayGameState), game.Get<IGameStateService>().CurrentGameState);
    }

    [Fact]
    public void After_a_crash_the_absence_starts_at_the_last_save()
    {
        using var game = TestGame.Playing();
        game.Run(12);

        game.Kill().Restart(after: Hour);

        Assert.InRange(game.Get<ILifeCycleService>().OfflineSpan.TotalSeconds, 3600, 3607);
    }

    [Fact]
    public void A_save_before_the_first_offline_check_does_not_lose_the_absence()
    {
        using var game = TestGame.Playing().Relaunch(after: Hour);
        game.RunUntil(() => game.Get<ILoadingService>().IsFinished);
        game.Get<ISaveService>().ForceSave();

        var paid = Payments(game.Kill().Relaunch());
        game.FinishStartUp();

        Assert.InRange(Assert.Single(paid).TotalSeconds, 3600, 3602);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(12)]
    public void Leaving_in_the_middle_of_start_up_loses_nothing_and_pays_nothing_twice(int frames)
    {
        using var game = TestGame.Playing().Relaunch(after: Hour);
        var paid = Payments(game);

        game.Step(frames);
        game.StayAway(Hour);
        game.FinishStartUp().Run(1);

        Assert.InRange(paid.Sum(span => span.TotalSeconds), 7200, 7202);
    }

    [Theory]
    [InlineData(29, false)]
    [InlineData(31, true)]
    public void Only_a_long_absence_counts_as_a_new_session_and_shows_the_welcome_back(int minutes, bool isLong)
    {
        using var game = TestGame.Playing(new TestSetup { Settings = { [Const.Settings.TimeSkip.WelcomeBackPause] = 30 } }.InJob("1"));

        game.Restart(after: TimeSpan.FromMinutes(minutes));

        Assert.Equal(isLong ? 2 : 1, game.Get<ILifeCycleService>().SessionCount);
        Assert.Equal(isLong, game.Windows.AnyPendingPopups);
    }

    [Fact]
    public void The_rating_bonus_is_paid_once_after_its_whole_pause_also_across_a_restart()
    {
        using var game = TestGame.Playing(new()
        {
            Settings = { [Const.Settings.RateRewardPauseSeconds] = 10, [Const.Settings.CryptalsForRatingApp] = 7 },
        });
        var before = game.Crystals.Value;
        game.Get<ILifeCycleService>().GiveBonusForRating();
        game.Get<ILifeCycleService>().GiveBonusForRating();
        game.Run(7);
        Assert.Equal(before, game.Crystals.Value);

        game.Restart().Run(4);
        Assert.Equal(before + 7, game.Crystals.Value);

        game.Get<ILifeCycleService>().GiveBonusForRating();
        game.Run(12);
        Assert.Equal(before + 7, game.Crystals.Value);
    }

    private static LiveList<TimeSpan> Payments(TestGame game) =>
        game.TimeSkips.OfflineSkipped.Select(_ => game.Get<ILifeCycleService>().OfflineSpan).ToLiveList();
}
