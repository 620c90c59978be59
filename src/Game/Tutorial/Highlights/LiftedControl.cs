namespace Game.Tutorial.Highlights;

/// <summary>
/// A placeholder in a window for a control that is moved above the shadow while it is highlighted. It reserves the control's space in
/// the layout, positions the control over that space, and moves the control back as soon as the window is hidden.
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

    /// <summary>
    /// Moves the control to its placeholder. The holder has the size and scale of the control's old parent, so that code of the window
    /// can still position the control.
    /// </summary>
    public void Follow()
    {
        if (!_isLifted) return;
        GameObject.LayOutNow();
        var space = _isInLayout ? GameObject : GameObject.Parent!;
        var covered = space.CanvasRect;
        _holder.Place = Place.BottomLeft(0, 0, space.Width, space.Height) with { Position = covered.Centre };
        if (!space.Rect.IsEmpty) _holder.Scale = covered.Size / space.Size;

        // If a list has scrolled the control out of the screen, moves it back in.
        _holder.LayOutNow();
        var shown = _control.CanvasRect;
        var below = Math.Max(0, -shown.Bottom);
        var above = Math.Max(0, shown.Top - Screen.CanvasSize.Y);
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
