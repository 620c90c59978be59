/*
 * Shows a number as a knob on a line and turns the pointer's position into a share from 0 to 1.
 * Follow hands that share to the page as a drag, and ValueAt converts a share to a value. The knob
 * moves only when Show is given the new value.
 */
namespace Engine.Gui;

/// <summary>A value on a line. Press and drag report the share of the line; the call turns that into a value.</summary>
internal sealed class GuiSlider : GuiControl, IPointerDownHandler, IDragHandler
{
    private const float LeastWidth = 60;
    private const float NaturalWidth = 120;
    private const float Height = 24;
    private const float KnobRadius = 8;
    private const float LineWidth = 5;

    // Where the knob stands, from 0 to 1.
    private float _share;
    private float _value;

    public override string Reading => FormattableString.Invariant($"({_value})");

    public override (float Least, float Natural, bool Grows) MeasureWidth() => (LeastWidth * Scale, NaturalWidth * Scale, true);

    public override float HeightIn(float width) => Height * Scale;

    public void Show(float value, float min, float max)
    {
        // Kept unclamped, so Reading tells the caller's value even outside the limits.
        _value = value;
        var share = ((double)value - min) / ((double)max - min);
        // 5 in 0 to 20 gives 0.25. Equal limits can give 0 / 0, which is NaN and would pass
        // through a clamp.
        Change(ref _share, double.IsNaN(share) ? 0 : Mathf.Clamp01((float)share));
    }

    public static float ValueAt(float share, float min, float max) => (float)(min + ((double)max - min) * share);

    public void OnPointerDown(PointerEvent pointer) => Follow(pointer);

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    protected override void Build(Mesh mesh, Rect rect)
    {
        var (radius, width) = (KnobRadius * Scale, LineWidth * Scale);
        // Inset by the knob's radius, so that the knob stays inside at both ends. Follow must
        // subtract the same inset.
        var line = new Rect(rect.X + radius, rect.Centre.Y - width / 2, MathF.Max(0, rect.Width - 2 * radius), width);
        var knob = new Vector2(line.X + line.Width * _share, rect.Centre.Y);
        mesh.AddBox(line, Colors.Ground, Corners.Round);
        mesh.AddBox(line with { Width = knob.X - line.X }, Style.On.Ground, Corners.Round);
        mesh.AddBox(Rect.Around(knob, new Vector2(2 * radius)), Colors.Text, Corners.Round);
    }

    private void Follow(PointerEvent pointer)
    {
        var (rect, radius) = (GameObject.Rect, KnobRadius * Scale);
        // At scale 1 and width 120, x = 60 gives (60 - 8) / 104 = 0.5.
        var share = (GameObject.ToLocal(pointer.Position).X - rect.X - radius) / MathF.Max(1, rect.Width - 2 * radius);
        Page.Report(this, GuiEventType.Drag, new Vector2(Mathf.Clamp01(share), 0));
    }
}
