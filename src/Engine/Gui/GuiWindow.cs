namespace Engine.Gui;

/// <summary>A frame that can be dragged by a strip of it.</summary>
internal sealed class GuiWindow : GuiFrame
{
    private const float RimWidth = 1.5f;

    private static readonly Color RimColor = Color.Hex(0x8A3FA3);
    private static readonly Color ShadowColor = Color.Black.WithAlpha(0.5f);

    private readonly Grip _grip;

    public GuiWindow() => _grip = new Grip(this);

    public int Id { get; set; }

    /// <summary>From the window's upper left corner, in GUI units; y counts downwards.</summary>
    public void DragBy(Rect strip) => _grip.GameObject.Place = Place.TopLeft(0, 0) with
    {
        Position = new Vector2(strip.X, -strip.Y) * Scale,
        Size = new Vector2(strip.Width, strip.Height) * Scale,
    };

    protected override void DrawGround(Mesh mesh, Rect rect, Color color) => mesh.AddBox(
        rect, color, Style.Corner * Scale, new Rim(RimWidth * Scale, RimColor), new Shadow(ShadowColor, 4 * Scale, 12 * Scale));

    // Below the controls, which are to be clicked where they overlap.
    protected override void OnAttached()
    {
        GameObject.AddChild(_grip);
        _grip.GameObject.Place = Place.TopLeft(0, 0, 0, 0);
        base.OnAttached();
    }

    /// <summary>Reports how far the window should be from where the drag began.</summary>
    private sealed class Grip(GuiWindow window) : Component, IPointerTarget, IDragHandler
    {
        private Vector2 _start;

        public bool Catches(Vector2 localPoint) => GameObject.Rect.Contains(localPoint);

        public void OnDragStart(PointerEvent pointer) => _start = window.GameObject.Place.Position;

        public void OnDrag(PointerEvent pointer) =>
            window.Page.Report(window, GuiEventType.Drag, _start + pointer.Position - pointer.PressPosition);
    }
}
