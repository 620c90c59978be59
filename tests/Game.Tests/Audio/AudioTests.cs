namespace Game.Tests.Audio;

public sealed class AudioTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();
    private readonly List<string> _played = [];

    public AudioTests() => Sounds.Played += clip => _played.Add(clip.Name);

    private SoundService Sounds => _game.Get<SoundService>();

    private MusicService Music => _game.Get<MusicService>();

    private string? Track => Music.Tool is { IsPlaying: true } tool ? tool.Source.Clip?.Name : null;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_sound_is_played_at_most_once_in_50_milliseconds_and_its_variants_alternate()
    {
        foreach (var pause in new[] { 0.03, 0.03, 0.04, 0.02 })
        {
            Sounds.PlayOneShot(CommonSounds.Gems);
            _game.World.Step(pause);
        }

        Assert.Equal(["Gems", "Gems.2"], _played.Order());
    }

    [Fact]
    public void Delayed_sounds_hold_their_sources_until_they_have_rung_out()
    {
        var keys = Enum.GetValues<CommonSounds>()[1..];
        foreach (var key in keys) Sounds.PlayOneShot(key, delay: 0.5f);
        Assert.Equal(10, _played.Count);

        _game.Run(5);
        foreach (var key in keys) Sounds.PlayOneShot(key);
        Assert.Equal(10 + keys.Length, _played.Count);
    }

    [Fact]
    public void A_looping_sound_holds_its_source_until_it_is_stopped()
    {
        Sounds.PlayWithParameters("Ticking", new AudioParameters(Volume: 0.3f, Loop: true, FadeTime: 0));
        _game.Run(5);
        var source = _game.World.Root.GetAllInChildren<AudioSource>().Single(tool => tool is { IsPlaying: true, Volume: 0.3f });

        source.Stop();
        _game.Step(2);
        Sounds.PlayWithParameters("Coins");
        Assert.StartsWith("Coins", source.Clip!.Name);
        Assert.Equal(0.5f, source.Volume);
    }

    [Fact]
    public void Leaving_a_whole_window_sounds_like_a_step_back_and_closing_a_popup_does_not()
    {
        using var game = TestGame.AtHome();
        game.Get<SoundService>().Played += clip => _played.Add(clip.Name);
        game.Choose("Career", "Close");
        Assert.Equal("BackButton", _played[^1]);
        game.Open(ViewType.NoAdsOfferWindowView).Choose("Close");
        Assert.Equal("CloseClick", _played[^1]);
    }

    [Fact]
    public void The_players_mute_is_saved_and_that_of_a_video_is_not()
    {
        Sounds.Mute = true;
        Music.Suspended = true;
        Sounds.PlayOneShot(CommonSounds.Click);
        Assert.Empty(_played);
        Assert.True(Music.Tool!.Source.Mute);

        _game.Restart();
        Assert.True(Sounds.Mute);
        Assert.False(Music.Tool!.Source.Mute);
        Music.Mute = true;
        _game.Restart();
        Assert.True(Music.Tool!.Source.Mute);
    }

    [Fact]
    public void The_playlist_begins_with_the_second_track_and_goes_round()
    {
        _game.RunUntil(() => Track is not null);
        foreach (var expected in new[] { "music_1", "music_0", "music_1" })
        {
            Assert.Equal(expected, Track);
            _game.World.Run(Music.Tool!.Source.Clip!.Length + 2, frameSeconds: 0.25);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(12)]
    [InlineData(13)]
    public void The_newest_request_wins_and_only_its_track_stays_loaded(int framesBetween)
    {
        _game.Run(1);
        var held = AssetLoader.LoadedCount;
        Music.Play("Coins");
        _game.Step(framesBetween);
        Music.Play("music_0");
        _game.Run(1);
        Assert.Equal("music_0", Track);
        Assert.Equal(0.5f, Music.Tool!.Source.Volume);
        Assert.Equal(held, AssetLoader.LoadedCount);
    }
}
