namespace Game.Ui.Controls.Rows;

/// <summary>
/// The header of a group of rows: icon, title, optional value and arrow. It is a button; its owner shows and hides the rows.
/// </summary>
public sealed class FoldoutHeader(string icon, Words title = default) : UIButton
{
    public const float Height = 96;

    private readonly Card _ground = new(Fills.Header, Radius.Row) { Shadow = default, Shine = 0.3f };

    public Icon Icon { get; } = new(icon, 68);

    public Label Title { get; } = new(title, Style.RowTitle.OneLine) { Place = Place.Grow() };

    public Label Value { get; } = new(Style.Value.OneLine.In(Palette.Good)) { Name = "Value" };

    /// <summary>Set it inactive if the group has no rows.</summary>
    public Icon Arrow { get; } = new("controls/chevron", 56) { Name = "Arrow" };

    /// <summary>Children are placed between the value and the arrow.</summary>
    protected override GameObject Body => field ??= new Row { Name = "Extra", Padding = (6, 0), Gap = Space.S, Children = [Value] };

    public bool IsOpen
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            _ground.Corners = value ? Corners.Top(Radius.Row) : Radius.Row;
            Tween.KillAll(Arrow.GameObject);
            Arrow.GameObject.RotateTo(value ? 180 : 0, IsRunning ? 0.2f : 0).Unscaled();
        }
    }

    protected override GameObject Layout() => new("Header")
    {
        Place = Place.Sized(height: Height),
        Components = [_ground, new Row { Padding = (20, 0, Space.L, 0), Gap = Space.S }],
        Children = [Icon, Title, Body, Arrow],
    };

    protected override void OnStateChanged() => _ground.Fill = State switch
    {
        PressState.Hovered => new(Color.Lerp(Fills.Header.Start, Palette.White, 0.06f), Color.Lerp(Fills.Header.End, Palette.White, 0.06f)),
        PressState.Pressed => Fills.Header.End,
        _ => Fills.Header,
    };
}
