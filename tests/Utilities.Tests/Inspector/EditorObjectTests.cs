namespace Utilities.Tests.Inspector;

public sealed class EditorObjectTests
{
    [Fact]
    public void The_tool_mode_offers_the_objects_and_assets_of_the_wanted_type()
    {
        using var world = new World(new() { HasEditor = true, IsPlaying = false });
        world.Root.AddChild(new GameObject("Lantern") { Active = false, Components = [new Beacon()] });
        Beacon? beacon = null;
        string? text = null;
        var window = new duvo.GameView.Window(2.5f);
        world.Root.AddChild(new GuiPage(() => window.Render(new Page(() =>
        {
            "Beacon".DuvoLabel().Edit(ref beacon).Nl();
            if (ICfgExtensions.DropStringObject(out var chosen)) text = chosen;
        }))));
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
        var window = new duvo.GameView.Window(2.5f);
        world.Root.AddChild(new GuiPage(() => window.Render(new Page(() => duvo.Edit_List(beacons)))));
        world.Run(0.1);
        Assert.Contains(">Beacon on Lantern [Show]  <Inspect element>", world.GuiLines());

        world.TapGui(">Beacon on Lantern [Show]");
        world.Run(0.1);
        world.TapGui("None");
        Assert.Equal([null], beacons);
    }

    private sealed class Beacon : Component;

    private sealed class Page(Action draw) : IDUVO
    {
        public void Inspect() => draw();
    }
}
