namespace Engine.Gui;

/// <summary>The parent of all pages. It stays above the game and is left out of screen captures.</summary>
internal sealed class GuiLayer
{
    private readonly GameObject _root = new("Gui");

    public GuiLayer()
    {
        var group = new Group();
        _root.Add(group);
        World.Current.Canvas.AddChild(_root);
        World.Local<Painter>().Overlay = group;
    }

    public void AddBehindPages(GameObject content)
    {
        _root.AddChild(content).SendToBack();
        BringToFront();
    }

    public GuiContainer AddContainer(GuiPage page) => _root.AddChild(new GuiContainer { Name = "Page", Page = page });

    public bool Contains(GameObject target) => target.IsWithin(_root);

    public void BringToFront()
    {
        if (World.Current.Canvas.Children[^1] != _root) _root.BringToFront();
    }
}
