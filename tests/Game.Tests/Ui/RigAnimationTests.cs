using Game.Screens.Main.Characters;

namespace Game.Tests.Ui;

public sealed class RigAnimationTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();
    private readonly Puppet _drone;

    public RigAnimationTests() => _drone = _game.World.Canvas.AddChild(new Puppet("drone"));

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(null, "idle")]
    [InlineData("end", "end")]
    public void The_idle_follows_the_intro_unless_another_clip_took_over(string? interruption, string playing)
    {
        _drone.Play("start", "idle");
        if (interruption is not null) _drone.PlayOnce(interruption);
        _game.World.Run(2);
        Assert.Equal(playing, _drone.Current()?.Clip.Name);
    }

    [Fact]
    public void A_clip_can_be_stretched_to_a_duration()
    {
        var playing = _drone.PlayOnceForDuration("idle", 0.5f);
        _game.World.Run(0.6);
        Assert.True(playing.Completed.CurrentValue);
        Assert.Equal(1, _drone.TimeScale);
    }

    [Fact]
    public void Loops_never_repeat_and_the_end_clip_deactivates_the_object()
    {
        var animations = new RigLoopsAnimations { Loops = new("hit", "start"), End = "end", ActionsKeyed = { ["tap"] = new("idle") } };
        _drone.GameObject.Add(animations);
        var played = new List<TrackEntry?>();
        _game.World.RunUntil(() =>
        {
            if (_drone.Current() != played.LastOrDefault()) played.Add(_drone.Current());
            return played.Count == 6;
        });
        Assert.All(played.Zip(played.Skip(1)), pair => Assert.NotEqual(pair.First!.Clip, pair.Second!.Clip));

        var loop = _drone.Current();
        animations.PlayAction("unknown");
        Assert.Same(loop, _drone.Current());
        animations.PlayAction("tap");
        Assert.Equal("idle", _drone.Current()?.Clip.Name);

        animations.PlayEndAnimations();
        _game.World.RunUntil(() => !_drone.Active, maxSeconds: 1);
    }

    [Theory]
    [InlineData(0.44f, "act_1")]
    [InlineData(0.5f, "act_3")]
    [InlineData(0.66f, "act_2")]
    public void The_character_answers_a_tap_by_its_height_and_then_idles_again(float height, string clip)
    {
        var hero = _game.World.Canvas.AddChild(new CharacterControllerView());
        hero.Fill(new(new CharacterViewData(Level: 99)), new ViewContext(null));
        _game.World.TapAt(Screen.CanvasSize * new Vector2(0.5f, height));
        var puppet = hero.GameObject.GetInChildren<Puppet>()!;
        Assert.Equal(clip, puppet.Current()?.Clip.Name);
        Assert.Equal("clothing_lvl_0", puppet.Skins.Single());

        _game.World.Run(2.5);
        Assert.StartsWith("idle_", puppet.Current()?.Clip.Name);
    }
}
