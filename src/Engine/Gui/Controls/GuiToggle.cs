/*
 * Draws a box in place of the button's background, with a tick while IsOn is set, and widens the
 * left padding so that the caption starts beside it.
 */
namespace Engine.Gui.Controls;

/// <summary>A check box with an optional caption.</summary>
internal sealed class GuiToggle : GuiButton
{
    private const float BoxSize = 17;
    private const float CaptionGap = 7;
    private const float Corner = 4;
    private const float TickWidth = 0.13f;

    private static readonly Color TickColor = Color.Hex(0x1E082C);

    public override string Description => $"{(IsOn ? '☑' : '☐')} {Text}".TrimEnd();

    protected override Insets Padding
    {
        get
        {
            var padding = base.Padding;
            var gap = View.IsEmpty ? 0 : CaptionGap;
            // With a base padding of 4 and a scale of 2, a caption starts at 4 + (17 + 7) * 2 =
            // 52.
            return padding with { Left = padding.Left + (BoxSize + gap) * Scale };
        }
    }

    public override float MeasureHeight(float width) => MathF.Max(base.MeasureHeight(width), BoxSize * Scale + Padding.Vertical);

    protected override void DrawBackground(Mesh mesh, Rect rect, Color color)
    {
        var size = BoxSize * Scale;
        // Uses the base padding, since the overridden one already contains the box and would put
        // it where the caption starts.
        var box = new Rect(rect.X + base.Padding.Left, rect.Centre.Y - size / 2, size, size);
        mesh.AddBox(box, color, Corner * Scale);
        if (!IsOn) return;

        var left = box.Min + new Vector2(0.2f, 0.5f) * size;
        var bottom = box.Min + new Vector2(0.42f, 0.26f) * size;
        var right = box.Min + new Vector2(0.8f, 0.74f) * size;
        AddStroke(mesh, left, bottom, size * TickWidth, TickColor.WithAlpha(color.A));
        AddStroke(mesh, bottom, right, size * TickWidth, TickColor.WithAlpha(color.A));
    }

    private static void AddStroke(Mesh mesh, Vector2 from, Vector2 to, float width, Color color)
    {
        // Half the width, added at both ends as well, so that the two strokes overlap where they
        // meet. The points must differ, as a zero vector has no direction.
        var along = Vector2.Normalize(to - from) * width / 2;
        var across = new Vector2(-along.Y, along.X);
        mesh.AddPolygon([from - along + across, to + along + across, to + along - across, from - along - across], color);
    }
}
