namespace Engine.Tests.Puppets;

public sealed class PuppetTests : WorldTest
{
    public static TheoryData<string> Rigs => [.. Rig.Keys];

    [Theory]
    [MemberData(nameof(Rigs))]
    public void Every_shipped_rig_plays_all_its_clips_in_all_its_skins(string rig)
    {
        var puppet = Show(new Puppet(rig));
        foreach (var skin in puppet.Rig.SkinNames)
        {
            puppet.SetSkin(skin);
            var skins = new[] { skin, "default" }.Where(puppet.Rig.HasSkin).Select(name => puppet.Rig.Skins[name]);
            var named = puppet.Rig.Clips.Values.SelectMany(clip => clip.Pictures).Distinct();
            if (skin != "default" || puppet.Rig.Skins.Count == 1)
                Assert.All(named, picture => Assert.Contains(skins, worn => worn.KeyOf(picture) is not null));
        }

        foreach (var clip in puppet.Rig.Clips.Keys) World.RunUntil(Finished(puppet.Play(clip)!), maxSeconds: 20);
        Assert.Empty(Errors);

        static Func<bool> Finished(TrackEntry entry) => () => entry.IsComplete;
    }

    [Theory]
    [InlineData("""{"base": "self"}""")]
    [InlineData("""{"field": [0, 0, 1, 1], "poses": {"a": {"pose": "a"}}, "clips": {"idle": [{"pose": "a"}]}}""")]
    [InlineData("""{"field": 5}""")]
    [InlineData("""{"field": [0, 0, 1, 1], "bones": {"head": 3}}""")]
    [InlineData("""{"field": [0, 0""")]
    public void A_broken_rig_throws_the_exception_that_its_loader_handles(string text) =>
        Assert.Throws<FormatException>(() => RigReader.Read("self", _ => text));

    [Fact]
    public void Tracks_and_skins_add_up()
    {
        var puppet = Show(new Puppet("boy"));
        puppet.SetSkin("clothing_lvl_6");
        puppet.Play("face_sad", loop: true, track: 1);
        puppet.Play("act_2");
        World.Run(0.4);
        Assert.Equal("people/boy/faces/sad_mouth", World.Find("mouth").Get<Image>()!.Sprite!.Name);
        Assert.Equal("people/boy/hands/hand_l_open", World.Find("hand_l").Get<Image>()!.Sprite!.Name);
        Assert.Empty(World.FindAll("hair_front"));
    }

    [Fact]
    public void The_default_skin_takes_nothing_away_from_the_others()
    {
        var puppet = Show(new Puppet("drone"));
        puppet.SetSkin("drone_green", "default");
        World.Step();
        Assert.Equal("drones/drone_green", World.Find("body").Get<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void A_trigger_plays_once_in_place_of_the_state_that_applies()
    {
        var animator = Show(new Animator(
            new("Pulse", 0.5f, _ => { }) { Trigger = "pulse" },
            new("Open", 1, _ => { }) { When = state => state.GetBool("open") },
            new("Shut", 1, _ => { })));
        animator.SetTrigger("pulse");
        animator.SetBool("open", true);
        World.Run(0.4);
        Assert.Equal("Pulse", animator.State?.Name);
        World.Run(0.2);
        Assert.Equal("Open", animator.State?.Name);
    }
}
