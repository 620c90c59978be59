namespace Engine.Gui;

/// <summary>Lies above everything else on the canvas, and is left out of captured pictures.</summary>
internal sealed class GuiLayer
{
    private readonly GameObject _top = new("Gui");

    public GuiLayer()
    {
        var group = new Group();
        World.Local<Painter>().Overlay = group;
        World.Current.Canvas.AddChild(_top.Add(group));
    }

    public GuiFrame Add(GuiFrame frame) => _top.AddChild(frame);

    public void StayOnTop()
    {
        if (World.Current.Canvas.Children[^1] != _top) _top.BringToFront();
    }
}
