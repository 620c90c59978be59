namespace Harness;

/// <summary>Shows developer pages, for <c>World.TapGui</c> and <c>World.GuiLines</c>.</summary>
public static class DeveloperPages
{
    public static void Inspect(this World world, Action page)
    {
        var window = new duvo.GameView.Window(2.5f);
        var inspected = new Page(page);
        world.Root.AddChild(new GuiPage(() => window.Render(inspected)));
        world.Step();
    }

    private sealed class Page(Action inspect) : IDUVO
    {
        public void Inspect() => inspect();
    }
}
