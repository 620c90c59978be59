namespace Game.Tests.Monetization;

public sealed class AdServiceTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutWindows();

    private IAdService Ads => _game.Get<IAdService>();
    private SimulatedVideoPlayer Video => _game.Video;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_video_is_waited_for_watched_and_paid_with_one_charge()
    {
        var charges = _game.VideosLeft;
        using var watched = Ads.AdWatched.ToLiveList();
        var answers = Ask();
        Assert.Equal(ViewType.AdLoadingWaitView, _game.RecordedWindows.Top);

        _game.RunUntil(() => Ads.GetAdVideoLoadingState() == AdVideoState.Loaded);
        Ads.PlayIfLoaded();
        _game.Run(SimulatedVideoPlayer.PlaySeconds - 0.2);
        Assert.Equal(typeof(RewardedVideoGameState), _game.Get<IGameStateService>().CurrentGameState);
        Assert.False(Ads.TryCancelAd());
        _game.ExpectError("Can't Cancel Ad in Playing state");
        Assert.Empty(answers);

        _game.Run(0.5);
        Assert.Equal([true], answers);
        Assert.Equal([AdPlacement.TimeSkip], watched);
        Assert.Equal(charges - 1, _game.VideosLeft);
        Assert.Equal(1, _game.CountOf(AnalyticKeys.AdViewed));
        Assert.Equal(typeof(GameplayGameState), _game.Get<IGameStateService>().CurrentGameState);

        _game.Restart();
        Assert.Equal(1, Ads.AdsWatchedTotal);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Leaving_early_gives_nothing_and_costs_nothing(bool whilePlaying)
    {
        var charges = _game.VideosLeft;
        if (whilePlaying) _game.LetVideoLoad();
        var answers = Ask();
        _game.Run(1);
        if (whilePlaying) Video.Close();
        else Assert.True(Ads.TryCancelAd());

        _game.Run(10);
        Assert.Equal([false], answers);
        Assert.Equal((charges, 0), (_game.VideosLeft, Ads.AdsWatchedTotal));
        Assert.NotEqual(ViewType.AlertWindowView, _game.RecordedWindows.Top);
        Assert.Equal(AdVideoState.WaitingForRequest, Ads.GetAdVideoLoadingState());
    }

    [Fact]
    public void Without_charges_the_refill_is_offered_instead()
    {
        _game.UseVideosUp();
        _game.LetVideoLoad();

        Assert.Equal([false], Ask());
        Assert.Equal(ViewType.AllChargesSpendPopupView, _game.RecordedWindows.Top);
        Assert.False(Video.IsPlaying.CurrentValue);
    }

    [Fact]
    public void The_owner_of_no_ads_is_answered_once_without_a_video_however_often_the_state_is_asked_for()
    {
        _game.Buy("iap.offer.6");
        var charges = _game.VideosLeft;
        var answers = Ask();
        Ads.GetAdVideoLoadingState();
        _game.Step(3);

        Assert.Equal([true], answers);
        Assert.Equal(charges - 1, _game.VideosLeft);
        Assert.Equal((1, 0), (_game.CountOf(AnalyticKeys.NoAdsBought), _game.CountOf(AnalyticKeys.AdViewed)));
        Assert.Equal(ViewType.MainMenuWindowView, _game.RecordedWindows.Top);
    }

    [Fact]
    public void A_replaced_request_is_refused_and_the_new_one_gets_the_video()
    {
        _game.LetVideoLoad();
        var first = Ask();
        var second = Ask();
        _game.Run(6);

        Assert.Equal([false], first);
        Assert.Equal([true], second);
    }

    [Fact]
    public void A_request_made_from_a_callback_outlives_the_close_of_the_video_before()
    {
        List<bool> next = null!;
        _game.LetVideoLoad();
        Ads.TryShowAdVideoAndGiveReward(AdPlacement.RVGetSkill, _ => next = Ask());
        _game.Run(8);
        Assert.Equal(AdVideoState.Loaded, Ads.GetAdVideoLoadingState());

        Ads.PlayIfLoaded();
        _game.Run(6);
        Assert.Equal([true], next);
    }

    [Fact]
    public void A_video_waits_while_the_game_is_minimised_and_then_goes_on_in_silence()
    {
        _game.LetVideoLoad();
        var answers = Ask();
        _game.StayAway(TimeSpan.FromMinutes(5));
        _game.Run(1);
        Assert.True(_game.Get<IMusicService>().Suspended);

        _game.Run(5);
        Assert.Equal([true], answers);
        Assert.False(_game.Get<IMusicService>().Suspended);
    }

    [Fact]
    public void Quitting_during_a_video_does_not_leave_the_music_muted()
    {
        _game.LetVideoLoad();
        Ask();
        _game.Get<ISaveService>().ForceSave();
        _game.Kill().Restart();

        Assert.False(_game.Get<IMusicService>().Mute);
    }

    [Fact]
    public void A_video_can_be_watched_after_the_window_that_waited_for_another_was_replaced()
    {
        using var game = TestGame.AtHome();
        var ads = game.Get<IAdService>();
        game.Video.ShowRewardedAd(null);
        game.Video.Close();
        ads.TryShowAdVideoAndGiveReward(AdPlacement.TimeSkip, onDone: null);
        Assert.Equal(ViewType.AdLoadingWaitView, game.Settle().TopWindow);
        Assert.NotEmpty(game.Windows.HeldTokens); // Popups wait until it closes.
        game.Open(ViewType.ShopWindowView, new ViewData { IsFullScreenView = true }).Choose("Close").Run(2);
        Assert.Equal(ViewType.MainMenuWindowView, game.TopWindow);

        game.Choose("IncomeOffer").WatchVideo();

        Assert.Equal(1, game.VideosWatched);
    }

    [Fact]
    public void A_video_that_fails_is_explained_only_to_somebody_who_waits_for_it()
    {
        using var game = TestGame.Playing().ExpectError("NotLoaded");
        var video = game.Video;
        var answers = new List<bool>();
        video.ShowRewardedAd(null);
        game.Step(2);
        Assert.Equal(ViewType.MainMenuWindowView, game.TopWindow);

        game.Get<IAdService>().TryShowAdVideoAndGiveReward(AdPlacement.TimeSkip, answers.Add);
        game.Step(2);
        video.ShowRewardedAd(null);
        Assert.Contains(Texts.UiErrorVideo.Text, game.Settle().ShownTexts());
        Assert.Equal([false], answers);
        Assert.Equal(ViewType.MainMenuWindowView, game.Choose("Ok").Settle().TopWindow);
    }

    private List<bool> Ask()
    {
        var answers = new List<bool>();
        Ads.TryShowAdVideoAndGiveReward(AdPlacement.TimeSkip, answers.Add);
        return answers;
    }
}
