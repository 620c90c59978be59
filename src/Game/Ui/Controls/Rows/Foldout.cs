namespace Game.Ui.Controls.Rows;

/// <summary>A header, and below it the children on the ground of lists; a click on the header folds them in and out.</summary>
public sealed class Foldout : Component, ILayoutContent
{
    private readonly GameObject _window;
    private float _openness;

    public Foldout(string icon, Words title = default)
    {
        Header = new FoldoutHeader(icon, title) { Place = Place.Top(0, FoldoutHeader.Height) };
        Header.Clicked.Add(() => IsOpen = !IsOpen);
        _window = new GameObject("Fold")
        {
            Place = Place.Inset(top: FoldoutHeader.Height),
            Active = false,
            Components = [new ListGround(Corners.Bottom(Radius.Row)), new Mask()],
            Children = [Rows],
        };
    }

    public FoldoutHeader Header { get; }

    public Column Rows { get; } = new() { Name = "Rows", Place = Place.Top() };

    public bool IsOpen
    {
        get => Header.IsOpen;
        set
        {
            Header.IsOpen = value;
            Tween.KillAll(this);
            if (IsRunning) Tween.To(this, () => _openness, Unfold, value ? 1 : 0, 0.25f).Eased(Ease.OutCubic).Unscaled();
            else Unfold(value ? 1 : 0);
        }
    }

    float ILayoutContent.PreferredWidth => 0;

    protected override GameObject Body => Rows;

    float ILayoutContent.PreferredHeight(float width) => FoldoutHeader.Height + _openness * Rows.PreferredHeight(width);

    protected override GameObject Layout() => new("Foldout") { Children = [_window, Header] };

    private void Unfold(float openness)
    {
        (_openness, _window.Active) = (openness, openness > 0);
        _window.InvalidateLayout();
    }
}
