/*
 * Reports clicks to the page: an inner Press component is added to the control's object, passes
 * activations to Page.Report and marks the button for redrawing when its press state changes.
 * GuiControl picks the colours from that state. GuiTab only changes how the button reads, while
 * GuiToggle also swaps the ground for a box with a tick.
 */
namespace Engine.Gui;

/// <summary>A control that can be clicked.</summary>
internal class GuiButton : GuiControl
{
    private readonly Press _press;

    public GuiButton() => _press = new Press(this);

    public override bool CanBeUsed => true;

    protected override PressState State => _press.State;

    protected override void OnAttached() => GameObject.Add(_press);

    private sealed class Press(GuiButton button) : Pressable
    {
        protected override void Activate() => button.Page.Report(button, GuiEventType.Click);

        protected override void OnStateChanged() => button.MarkDirty();
    }
}

/// <summary>One button of a toolbar.</summary>
internal sealed class GuiTab : GuiButton
{
    public override string Reading => IsOn ? $"•{base.Reading}" : base.Reading;
}

/// <summary>A check box with a caption.</summary>
internal sealed class GuiToggle : GuiButton
{
    private const float Side = 17;
    private const float CaptionGap = 7;
    private const float Corner = 4;
    private const float TickWidth = 0.13f;

    private static readonly Color TickColor = Color.Hex(0x1E082C);

    public override string Reading => $"{(IsOn ? '☑' : '☐')} {base.Reading}".TrimEnd();

    /// <summary>
    /// Must agree with the box in DrawGround, because the caption starts this far right of the
    /// padding. At scale 1 it is 24 with a caption or picture and 17 without.
    /// </summary>
    protected override float Indent => (Side + (string.IsNullOrEmpty(Content.Text) && Content.Picture is null ? 0 : CaptionGap)) * Scale;

    protected override void DrawGround(Mesh mesh, Rect rect, Color color)
    {
        var side = Side * Scale;
        var box = new Rect(rect.X + Style.Padding.Left * Scale, rect.Centre.Y - side / 2, side, side);
        mesh.AddBox(box, color, Corner * Scale);
        if (!IsOn) return;
        var (low, left, right) = (At(0.42f, 0.26f), At(0.2f, 0.5f), At(0.8f, 0.74f));
        var ink = TickColor.WithAlpha(color.A);
        AddStroke(mesh, left, low, side * TickWidth, ink);
        AddStroke(mesh, low, right, side * TickWidth, ink);

        Vector2 At(float x, float y) => box.Min + new Vector2(x, y) * side;
    }

    private static void AddStroke(Mesh mesh, Vector2 from, Vector2 to, float width, Color color)
    {
        // Half the width, so a stroke runs past both ends by that much and the two overlap at the
        // low point. The ends must differ, or there is no direction to normalize.
        var along = Vector2.Normalize(to - from) * width / 2;
        var across = new Vector2(-along.Y, along.X);
        mesh.AddPolygon([from - along + across, to + along + across, to + along - across, from - along - across], color);
    }
}
