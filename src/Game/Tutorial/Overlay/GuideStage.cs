using Game.Tutorial.Highlights;

namespace Game.Tutorial.Overlay;

/// <summary>Aunt Hilda and her speech. They keep clear of what is lit up, wherever the window's size puts it.</summary>
public sealed class GuideStage(TutorialBubbleText bubble, TutorialButtonHighlight highlight) : Component
{
    // In the rig's units: the speech cuts her this far below the top of her field, and her curlers stand out above it.
    private const float Waist = 622;
    private const float BustHeight = 690;
    private const float LeastScale = 0.5f;

    private readonly Puppet _aunt = new("aunt") { Name = "Aunt" };
    private readonly GameObject _figure = new("Guide");
    private TutorialStepPrototype _step = null!;
    private GuideAnchor _anchor;
    private (Rect? Lit, Vector2 Canvas) _arrangedFor;
    private string? _clip;

    public void Show(TutorialStepPrototype step)
    {
        (_step, _anchor) = (step, AnchorsView.Get(step.AnchorType));
        if (step.TailType != "") bubble.Tail.Shape = TailsView.GetTailFromString(step.TailType);
        bubble.ApplyButton.Active = step.HasApplyButton;
        bubble.ShowText(step.BodyText!, step.HeaderText);
        Active = true;
        Arrange();
    }

    protected override GameObject Layout()
    {
        _figure.AddChild(new Halo(opacity: 0.13f) { Color = Palette.Glow, Place = Place.At(300, 200, 875, 875) });
        _figure.AddChild(_aunt);
        return new("Actor") { Children = [_figure, bubble] };
    }

    protected override void LateUpdate()
    {
        if (_arrangedFor != (highlight.LitArea, Screen.CanvasSize)) Arrange();
    }

    private void Arrange()
    {
        var (lit, _) = _arrangedFor = (highlight.LitArea, Screen.CanvasSize);
        if (lit is { } area)
        {
            bubble.StandBy(area);
            bubble.Tail.AimAt(highlight.Focus.X, bubble.Facing);
        }
        else
        {
            bubble.StandAt(_step.TextScaleType == TextBubbleScaleType.Up ? _anchor.Y : _anchor.Y - bubble.Height);
        }

        bubble.MakeRoomForTail();
        PlaceAunt(isBelow: bubble.Facing == TailSide.Top, looksRight: (lit is null ? Screen.CanvasWidth / 2 : highlight.Focus.X) > _anchor.X);
    }

    /// <summary>She looks out from behind the speech or, when the light is on that side, stands below it.</summary>
    private void PlaceAunt(bool isBelow, bool looksRight)
    {
        var speech = bubble.GameObject.CanvasRect;
        var room = isBelow ? speech.Bottom - (_step.HasApplyButton ? ButtonSize.M.Height / 2 : 0) : Screen.CanvasSize.Y - speech.Top;
        var scale = Math.Clamp(room / BustHeight, LeastScale, _anchor.Scale);
        var waist = isBelow ? room - BustHeight * scale : speech.Top;
        var field = new Vector2(_aunt.PreferredWidth, _aunt.PreferredHeight(_aunt.PreferredWidth));
        _figure.Place = Place.BottomLeft(0, 0, field.X, field.Y) with { Pivot = new(0.5f, 1 - Waist / field.Y), Position = new(_anchor.X, waist) };

        var isPointing = _step.HighlighterType == HighlightTypeEnum.finger;
        _figure.Scale = new Vector2(isPointing && looksRight ? -scale : scale, scale);
        var clip = !isPointing ? "explain" : isBelow ? "point_up" : "point_down";
        if (_aunt.Skins.Count == 0 != isBelow) _aunt.SetSkin(isBelow ? [] : ["bust"]);
        if (clip != _clip) _aunt.PlayLoop(_clip = clip);
    }
}
