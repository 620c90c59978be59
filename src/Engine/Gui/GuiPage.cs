namespace Engine.Gui;

/// <summary>
/// Has <paramref name="draw"/> called in each frame while its object is active, in the late pass: once for every input event and
/// once more for what is shown, above the game. All calls to <see cref="Gui"/> belong in there.
/// </summary>
public sealed class GuiPage(Action draw) : Component
{
    private readonly List<GuiInput> _inputs = [];
    private GuiFrame? _frame;

    internal Action Draw { get; } = draw;

    internal GuiFrame Frame => _frame ??= World.Local<GuiLayer>().Add(new GuiFrame { Name = "Page", Page = this });

    /// <summary>The pass for it comes in the late pass of this frame. Of a drag only the last position counts.</summary>
    internal void Report(GuiControl target, GuiEventType type, Vector2 value = default)
    {
        if (_inputs is [.., var last] && last.Target == target && last.Event.Type == GuiEventType.Drag) _inputs.RemoveAt(_inputs.Count - 1);
        _inputs.Add(new GuiInput(target, new GuiEvent(type), value));
    }

    protected override void OnEnabled() => Frame.Active = true;

    protected override void OnDisabled()
    {
        _inputs.Clear();
        _frame?.Active = false;
    }

    protected override void OnDestroyed() => _frame?.GameObject.Destroy();

    protected internal override void LateUpdate()
    {
        World.Local<GuiSession>().Run(this, _inputs);
        _inputs.Clear();
    }
}
