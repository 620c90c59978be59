/*
 * Arranges puppets in a grid and animates them clip by clip. A derived scene declares its columns,
 * its rigs with their skins, and its clips with the time of each picture. Build creates the
 * puppets and keeps them in _puppets, on which the steps made from Clips later act.
 */
namespace Gallery.Scenes.Art;

/// <summary>Puppets side by side. Each step plays one clip on all puppets that have it.</summary>
internal abstract class PuppetSheet : Scene
{
    /// <summary>
    /// Empty until Build has run, so a step played earlier would do nothing.
    /// </summary>
    private List<Puppet> _puppets = [];

    protected abstract int Columns { get; }

    protected abstract IEnumerable<(string Rig, string[] Skins)> Puppets { get; }

    /// <summary>Each clip, and after how many seconds its picture is taken.</summary>
    protected abstract (string Name, double Seconds)[] Clips { get; }

    protected override IEnumerable<Step> Steps => Clips.Select(clip => new Step(clip.Name, () => Play(clip.Name), clip.Seconds));

    protected override void Build()
    {
        _puppets = [.. Puppets.Select(puppet => CreatePuppet(puppet.Rig, puppet.Skins))];
        Show(new Box(Color.Hex(0x8FC4F0)), new Grid { Columns = Columns, Padding = (24, 60), RowGap = 40, Children = [.. _puppets] });
    }

    private static Puppet CreatePuppet(string rig, string[] skins)
    {
        var puppet = new Puppet(rig);
        puppet.SetSkin(skins);
        return puppet;
    }

    private void Play(string clip)
    {
        // Rigs differ in their clips, so a puppet without this one is left as it was.
        foreach (var puppet in _puppets.Where(puppet => puppet.Rig.Clips.ContainsKey(clip))) puppet.Play(clip, loop: true);
    }
}

internal sealed class OutfitsScene : PuppetSheet
{
    protected override int Columns => 6;

    /// <summary>
    /// Pairs a boy and a girl for each outfit: even numbers are boys, and i / 2 is the level, from
    /// 0 to 12. So i = 5 gives a girl in clothing_lvl_2. The aunt, with no skins, is the 27th
    /// puppet and starts the third place of the fifth row.
    /// </summary>
    protected override IEnumerable<(string, string[])> Puppets =>
        [.. Enumerable.Range(0, 26).Select(i => (i % 2 == 0 ? "boy" : "girl", new[] { $"clothing_lvl_{i / 2}" })), ("aunt", [])];

    protected override (string, double)[] Clips => [("idle_2", 1.5), ("idle_3", 3), ("act_1", 0.45), ("act_2", 0.5), ("act_3", 0.3)];
}

internal sealed class PuppetsScene : PuppetSheet
{
    protected override int Columns => 4;

    protected override IEnumerable<(string, string[])> Puppets =>
    [
        .. Each("stat_face", "health", "happiness"), ("clock", []), ("drone", ["drone_blue", "gem_boost"]),
        .. Each("drone", "default", "drone_green", "coin_boost", "health_boost"),
        .. Each("host", "default", "corgi", "cat", "searching"),
        .. Each("sparkles", "yellow", "violet", "blue"),
    ];

    protected override (string, double)[] Clips => [("start", 0.3), ("idle", 1.6), ("lvl_3_to_lvl_4", 0.3)];

    /// <summary>
    /// Makes a separate puppet for each skin, unlike the single drone listed above, which wears two
    /// skins at once.
    /// </summary>
    private static IEnumerable<(string, string[])> Each(string rig, params string[] skins) => skins.Select(skin => (rig, new[] { skin }));
}
