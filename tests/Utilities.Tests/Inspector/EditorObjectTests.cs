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

    private sealed class Beacon : Component;

    private sealed class Page(Action draw) : IDUVO
    {
        public void Inspect() => draw();
    }
}
