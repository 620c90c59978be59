/*
 * Draws the page that a subclass writes in Inspect by handing the scene itself to Window.Render
 * from a GuiPage.
 */
namespace Gallery.Scenes.Inspector;

/// <summary>A developer page over an empty world.</summary>
internal abstract class InspectorScene : Scene, IDUVO
{
    protected duvo.GameView.Window Window { get; set; } = new(2.5f);

    protected override double Seconds => 0.2;

    public abstract void Inspect();

    protected override void Build() => World.Root.AddChild(new GuiPage(() => Window.Render(this)));
}
