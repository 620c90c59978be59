namespace Engine.Gui;

/// <summary>
/// Calls <paramref name="draw"/> in each frame while its object is active, and shows the result above the game. There is one call
/// for each input event and a last one for the picture. The methods of <see cref="Gui"/> only work inside these calls.
/// </summary>
public sealed class GuiPage(Action draw) : Component
{
    private readonly List<GuiInput> _inputs = [];
    private GuiContainer? _container;

    internal Action Draw { get; } = draw;

    /// <summary>The controls that the user holds.</summary>
    internal List<GuiHold> Holds { get; } = [];

    internal GuiContainer Container => _container ??= World.Local<GuiLayer>().AddContainer(this);

    internal void Hold(GuiControl control)
    {
        if (Holds.Find(hold => hold.Control == control) is null) Holds.Add(new GuiHold(control));
    }

    internal void ReportClick(GuiControl control) => _inputs.Add(new GuiInput(control, new GuiEvent(GuiEventType.Click)));

    /// <summary>Several moves in one frame count as one.</summary>
    internal void ReportDrag(GuiControl control, Vector2 position)
    {
        _inputs.RemoveAll(input => input.Target == control && input.Event.Type == GuiEventType.Drag);
        _inputs.Add(new GuiInput(control, new GuiEvent(GuiEventType.Drag), position));
    }

    protected override void OnEnabled() => Container.Active = true;

    protected override void OnDisabled()
    {
        _inputs.Clear();
        _container?.Active = false;
    }

    protected override void OnDestroyed() => _container?.GameObject.Destroy();

    protected internal override void LateUpdate()
    {
        World.Local<GuiContext>().RunPasses(this, _inputs);
        _inputs.Clear();
    }
}
