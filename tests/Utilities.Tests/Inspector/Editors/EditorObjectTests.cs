namespace Utilities.Tests.Inspector.Editors;

public sealed class EditorObjectTests
{
    [Fact]
    public void The_tool_mode_offers_the_objects_and_assets_of_the_wanted_type()
    {
        using var world = new World(new() { HasEditor = true, IsPlaying = false });
        world.Root.AddChild(new GameObject("Lantern") { Active = false, Components = [new Beacon()] });
        Beacon? beacon = null;
        string? text = null;
        Show(world, () =>
        {
            "Beacon".DuvoLabel().Edit(ref beacon).Nl();
            if (ICfgExtensions.DropStringObject(out var chosen)) text = chosen;
        });
        world.Run(0.1);
        Tap(">None [Show]", "Beacon on Lantern");
        Assert.Equal("Lantern", beacon?.Name);
        Assert.Null(text);
        Tap(">None [Show]", "Bootstrap config");
        Assert.Contains("TapMiniGame", text);
        Tap(">Beacon on Lantern [Show]", "None");
        Assert.Null(beacon);

        void Tap(params string[] controls)
        {
            foreach (var control in controls)
            {
                world.TapGui(control);
                world.Run(0.1);
            }
        }
    }

    [Fact]
    public void A_row_of_a_list_offers_the_objects_that_the_list_can_hold()
    {
        using var world = new World(new() { HasEditor = true, IsPlaying = false });
        var lantern = new GameObject("Lantern") { Components = [new Beacon()] };
        world.Root.AddChild(lantern);
        List<Beacon?> beacons = [lantern.Get<Beacon>()];
        Show(world, () => duvo.Edit_List(beacons));
        world.Run(0.1);
        Assert.Contains(">Beacon on Lantern [Show]  <Inspect element>", world.GuiLines());

        world.TapGui(">Beacon on Lantern [Show]");
        world.Run(0.1);
        world.TapGui("None");
        Assert.Equal([null], beacons);
    }

    [Fact]
    public void An_empty_place_of_a_list_of_objects_can_be_filled()
    {
        using var world = new World(new() { HasEditor = true, IsPlaying = false });
        world.Root.AddChild(new GameObject("Lantern") { Components = [new Beacon()] });
        List<Beacon?> beacons = [null];
        Show(world, () => duvo.Edit_List_UObj(beacons));
        world.Run(0.1);
        world.TapGui(">None [Show]");
        world.Run(0.1);
        world.TapGui("Beacon on Lantern");
        Assert.Equal("Lantern", beacons[0]?.Name);
    }

    [Fact]
    public void The_instances_of_a_pool_go_below_the_chosen_object()
    {
        using var world = new World(new() { HasEditor = true, IsPlaying = false });
        var lantern = world.Root.AddChild(new GameObject("Lantern"));
        var pool = new Pool.WithPrefabAndRoot<Beacon> { Prefab = () => new Beacon() };
        Show(world, pool.Inspect);
        world.Run(0.1);
        world.TapGui(">None [Show]");
        world.Run(0.1);
        world.TapGui("Lantern");
        Assert.Same(lantern, pool.Spawn().GameObject.Parent);
    }

    [Fact]
    public void The_object_of_a_service_is_named_after_it()
    {
        using var world = new World(new() { HasEditor = true, IsPlaying = false });
        var service = world.Root.AddChild(new Harbour());
        Show(world, service.Inspect);
        world.Run(0.1);
        world.TapGui("Set Go Name");
        world.Run(0.1);
        Assert.Equal("MGMT: Harbour", service.Name);
        Assert.DoesNotContain(world.GuiLines(), line => line.Contains("Set Go Name"));
    }

    [Fact]
    public void Downloads_are_deleted_one_by_one_or_all_together()
    {
        var cache = Directory.CreateTempSubdirectory().CreateSubdirectory("Cache");
        foreach (var name in new[] { "maps", "songs", "films" }) cache.CreateSubdirectory(Path.Combine(name, "files"));
        using var world = new World(new() { DataFolder = cache.Parent!.FullName });
        Show(world, TwUtils.InspectAllUtils);
        Tap("Data", "Cache", "Delete songs?", "YES");
        Assert.Equal(2, cache.GetDirectories().Length);

        Tap("Clear Cache [2]", "YES");
        Assert.Empty(cache.GetDirectories());
        cache.Parent.Delete(recursive: true);

        void Tap(params string[] controls)
        {
            foreach (var control in controls)
            {
                world.Run(0.1);
                world.TapGui(control);
            }
        }
    }

    private static void Show(World world, Action page)
    {
        var window = new duvo.GameView.Window(2.5f);
        world.Root.AddChild(new GuiPage(() => window.Render(new Page(page))));
    }

    private sealed class Beacon : Component;

    private sealed class Harbour : Singleton.BehaniourBase;

    private sealed class Page(Action draw) : IDUVO
    {
        public void Inspect() => draw();
    }
}
