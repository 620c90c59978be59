namespace Game.Tutorial.Highlights;

/// <summary>
/// Stands in a window for a control that has been lifted above the shadow. It keeps the control's room among its siblings,
/// keeps the control over that room, and takes it back as soon as the window leaves the screen.
/// </summary>
internal sealed class LiftedControl : Component, ILayoutContent
{
    private readonly GameObject _control;
    private readonly GameObject _holder = new("Lifted");
    private readonly bool _isInLayout;
    private bool _isLifted = true;

    public LiftedControl(GameObject control, GameObject layer)
    {
        var home = control.Parent!;
        _control = control;
        _isInLayout = !control.Place.IsFloating && home.Get<LayoutGroup>() is not null;
        Place = control.Place with { Position = default };
        home.AddChild(GameObject).SiblingIndex = control.SiblingIndex;
        if (_isInLayout) _holder.Add(new Pile());
        layer.AddChild(_holder).SendToBack();
        control.SetParent(_holder);
        control.Active = true;
        Follow();
    }

    public float PreferredWidth => _control.PreferredWidth;

    public float PreferredHeight(float width) => _control.PreferredHeight(width);

    /// <summary>The holder copies what the control's place is measured in, so the window may go on moving the control.</summary>
    public void Follow()
    {
        if (!_isLifted) return;
        GameObject.LayOutNow();
        var room = _isInLayout ? GameObject : GameObject.Parent!;
        var covered = room.CanvasRect;
        _holder.Place = Place.BottomLeft(0, 0, room.Width, room.Height) with { Position = covered.Centre };
        if (!room.Rect.IsEmpty) _holder.Scale = covered.Size / room.Size;

        // A list may have scrolled it out of reach.
        _holder.LayOutNow();
        var shown = _control.CanvasRect;
        var (below, above) = (Math.Max(0, -shown.Bottom), Math.Max(0, shown.Top - Screen.CanvasSize.Y));
        _holder.Position += new Vector2(0, below - above);
    }

    public void PutBack()
    {
        if (!_isLifted) return;
        _isLifted = false;
        if (_control.Parent == _holder)
        {
            _control.SetParent(GameObject.Parent);
            _control.SiblingIndex = GameObject.SiblingIndex;
        }

        Active = false;
        GameObject.Destroy();
        _holder.Destroy();
    }

    protected override void OnDisabled() => PutBack();
}
