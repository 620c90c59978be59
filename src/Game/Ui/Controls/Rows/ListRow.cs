namespace Game.Ui.Controls.Rows;

/// <summary>A row of a list: icon, title, optional second line and value. Children, such as a switch, stand at its right end.</summary>
public sealed class ListRow(string? icon = null, Words title = default) : Component
{
    public const float Height = 112;

    private const float TextStart = 116;

    private readonly Divider _divider = new()
    {
        Place = Place.Bottom().Floating().WithOffsets(new Vector2(TextStart, 0), new Vector2(-Space.L, Divider.Thickness)),
    };

    public Icon Icon { get; } = new(icon, 72);

    public Label Title { get; } = new(title, Style.RowText.OneLine with { LineHeight = 1.15f }) { Name = "Title" };

    /// <summary>The second line. Set it active to show it.</summary>
    public Label Second { get; } = new(Style.Second.OneLine) { Name = "Second", Active = false };

    public Label Value { get; } = new(Style.Figure.Right) { Name = "Value" };

    protected override GameObject Layout() => new("Row")
    {
        Place = Place.Sized(height: Height),
        Components = [new Row { Padding = (Space.L, 0, 28, 0), Gap = TextStart - Space.L - 72 }],
        Children = [Icon, new Column { Place = Place.Grow(), Along = Align.Centre, Children = [Title, Second] }, Value, _divider],
    };

    // The last active row has no divider. Which one that is can change at any time.
    protected override void LateUpdate()
    {
        var siblings = GameObject.Parent!.Children;
        var last = siblings.Count - 1;
        while (!siblings[last].Active) last--;
        _divider.Active = siblings[last] != GameObject;
    }
}
