/*
 * Shows a value as a knob on a line and turns pointer positions into fractions of that line.
 * SetValue places the knob, and Build draws it from the stored fraction. Pointer input leaves the
 * knob alone: it only reports a fraction to the page, so the knob moves at the next SetValue.
 */
namespace Engine.Gui.Controls;

/// <summary>A horizontal line with a knob. Presses and drags report a position from 0 to 1, which the call turns into a value.</summary>
internal sealed class GuiSlider : GuiControl, IPointerDownHandler, IDragHandler
{
    private const float MinWidth = 60;
    private const float PreferredWidth = 120;
    private const float Height = 24;
    private const float KnobRadius = 8;
    private const float LineWidth = 5;

    private float _value;
    private float _knobPosition;

    public override bool IsInteractive => true;

    public override string Text => FormattableString.Invariant($"{_value}");

    public override string Description => $"({Text})";

    public void SetValue(float value, float min, float max)
    {
        _value = value;

        // Doubles, because the difference of two floats can be too large for a float.
        var position = ((double)value - min) / ((double)max - min);
        // With value, min and max all 5, 0 / 0 gives NaN, which puts the knob at the left end.
        Change(ref _knobPosition, double.IsNaN(position) ? 0 : Mathf.Clamp01((float)position));
    }

    /// <summary>
    /// Inverts the fraction from SetValue, also for a reversed range: 0.25 between 10 and 0 gives
    /// 7.5.
    /// </summary>
    public static float ValueAt(float position, float min, float max) => (float)(min + ((double)max - min) * position);

    public override (float Min, float Preferred, bool Expands) MeasureWidth() => (MinWidth * Scale, PreferredWidth * Scale, true);

    public override float MeasureHeight(float width) => Height * Scale;

    public void OnPointerDown(PointerEvent pointer)
    {
        Page.Hold(this);
        ReportPosition(pointer);
    }

    public void OnDrag(PointerEvent pointer) => ReportPosition(pointer);

    protected override void Build(Mesh mesh, Rect rect)
    {
        var radius = KnobRadius * Scale;
        // Shortened by a radius at both ends, so that the knob stays inside at 0 and 1.
        // ReportPosition must use the same inset.
        var line = Rect.Around(rect.Centre, new Vector2(MathF.Max(0, rect.Width - 2 * radius), LineWidth * Scale));
        var knob = new Vector2(line.X + line.Width * _knobPosition, rect.Centre.Y);
        mesh.AddBox(line, Colors.Background, Corners.Round);
        mesh.AddBox(line with { Width = knob.X - line.X }, Style.On.Background, Corners.Round);
        mesh.AddBox(Rect.Around(knob, new Vector2(2 * radius)), Colors.Text, Corners.Round);
    }

    private void ReportPosition(PointerEvent pointer)
    {
        var rect = GameObject.Rect;
        var radius = KnobRadius * Scale;
        // At scale 1 and width 116, a pointer 33 from the left edge is 25 along a line of 100:
        // 0.25.
        var distance = GameObject.ToLocal(pointer.Position).X - rect.X - radius;
        Page.ReportDrag(this, new Vector2(Mathf.Clamp01(distance / MathF.Max(1, rect.Width - 2 * radius)), 0));
    }
}
