using Game.Tutorial.Highlights;

namespace Game.Tutorial.Overlay;

/// <summary>Aunt Hilda and her speech, placed so that they do not cover the highlighted controls.</summary>
public sealed class GuideStage(TutorialBubbleText bubble, TutorialButtonHighlight highlight) : Component
{
    // From her waist, the lowest part that is seen above the speech, to the top of her curlers.
    private const float BustHeight = 690;
    private const float MinScale = 0.5f;
    private static readonly Vector2 Waist = new(0.5f, 0.378f);

    private readonly Puppet _aunt = new("aunt") { Name = "Aunt" };
    private readonly Halo _halo = new(opacity: 0.13f) { Color = Palette.Glow, Place = Place.At(300, 200, 875, 875) };
    private GameObject _figure = null!;
    private TutorialStepPrototype _step = null!;
    private GuideAnchor _anchor;
    private (Rect? Lit, Vector2 Canvas) _arrangedFor;
    private (string Clip, bool HasLegs) _pose;

    public void Show(TutorialStepPrototype step)
    {
        _step = step;
        _anchor = AnchorsView.Get(step.AnchorType);
        if (step.TailType != "") bubble.Tail.Shape = TailsView.GetTailFromString(step.TailType);
        bubble.ApplyButton.Active = step.HasApplyButton;
        bubble.ShowText(step.BodyText!, step.HeaderText);
        Active = true;
        _halo.Active = step.HasShadow;
        Arrange();
    }

    protected override GameObject Layout() => new("Actor")
    {
        Children =
        [
            _figure = new("Guide")
            {
                Place = Place.BottomLeft(0, 0, 600, 1000) with { Pivot = Waist },
                Children = [_halo, _aunt],
            },
            bubble,
        ],
    };

    protected override void LateUpdate()
    {
        if (_arrangedFor != (highlight.LitArea, Screen.CanvasSize)) Arrange();
    }

    private void Arrange()
    {
        var lit = highlight.LitArea;
        _arrangedFor = (lit, Screen.CanvasSize);
        if (lit is { } area)
        {
            bubble.PlaceNextTo(area);
            bubble.Tail.AimAt(highlight.Focus.X, bubble.Facing);
        }
        else
        {
            bubble.PlaceAt(_step.TextScaleType == TextBubbleScaleType.Up ? _anchor.Y : _anchor.Y - bubble.Height);
        }

        bubble.MakeRoomForTail();
        PlaceAunt(lit);
    }

    /// <summary>Shows her upper body above the speech and the highlight, or all of her below both.</summary>
    private void PlaceAunt(Rect? lit)
    {
        var speech = bubble.GameObject.CanvasRect;
        var top = Math.Max(speech.Top, lit?.Top ?? 0);
        var spaceAbove = Screen.CanvasSize.Y - top;
        var spaceBelow = speech.Bottom - (_step.HasApplyButton ? ButtonSize.M.Height / 2 : 0);
        var isBelow = bubble.Facing == TailSide.Top && spaceBelow > Math.Min(spaceAbove, BustHeight);
        var scale = Math.Clamp((isBelow ? spaceBelow : spaceAbove) / BustHeight, MinScale, _anchor.Scale);
        _figure.Position = new Vector2(_anchor.X, isBelow ? spaceBelow - BustHeight * scale : top);

        // The puppet points to the left, so it is mirrored to point to the right.
        var isPointing = lit is not null && _step.HighlighterType == HighlightTypeEnum.finger;
        _figure.Scale = new Vector2(isPointing && highlight.Focus.X > _anchor.X ? -scale : scale, scale);
        var pointing = isBelow ? "point_up" : "point_down";
        var pose = (Clip: isPointing ? pointing : "explain", HasLegs: isBelow);
        if (pose == _pose) return;
        _pose = pose;
        _aunt.SetSkin(pose.HasLegs ? [] : ["bust"]);
        _aunt.PlayLoop(pose.Clip);
    }
}
