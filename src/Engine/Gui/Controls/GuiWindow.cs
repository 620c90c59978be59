namespace Engine.Gui.Controls;

/// <summary>A container with a rim and a shadow that the user can drag by a part of it.</summary>
internal sealed class GuiWindow : GuiContainer
{
    private const float RimWidth = 1.5f;

    private static readonly Color RimColor = Color.Hex(0x8A3FA3);
    private static readonly Color ShadowColor = Color.Black.WithAlpha(0.5f);

    private readonly DragArea _dragArea;

    public GuiWindow() => _dragArea = new DragArea(this);

    public int Id { get; set; }

    /// <param name="area">In GUI units from the window's upper left corner, with y counting downwards.</param>
    public void SetDragArea(Rect area) => _dragArea.Place = Place.TopLeft(0, 0) with
    {
        Position = new Vector2(area.X, -area.Y) * Scale,
        Size = area.Size * Scale,
    };

    protected override void DrawBackground(Mesh mesh, Rect rect, Color color) => mesh.AddBox(
        rect, color, Style.Corner * Scale, new Rim(RimWidth * Scale, RimColor), new Shadow(ShadowColor, 4 * Scale, 12 * Scale));

    protected override void OnAttached()
    {
        // Added before the controls, so that it does not cover them.
        _dragArea.Place = Place.TopLeft(0, 0, 0, 0);
        GameObject.AddChild(_dragArea);
        base.OnAttached();
    }

    private sealed class DragArea(GuiWindow window) : Component, IPointerTarget, IDragHandler
    {
        private Vector2 _startPosition;

        public bool Catches(Vector2 localPoint) => GameObject.Rect.Contains(localPoint);

        public void OnDragStart(PointerEvent pointer) => _startPosition = window.Place.Position;

        public void OnDrag(PointerEvent pointer) =>
            window.Page.ReportDrag(window, _startPosition + pointer.Position - pointer.PressPosition);
    }
}
