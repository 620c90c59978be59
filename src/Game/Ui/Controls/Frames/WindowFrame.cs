namespace Game.Ui.Controls.Frames;

/// <summary>A full-screen window: plum ground, title on tape and close button. Its children form a column below the head.</summary>
public sealed class WindowFrame(Words title = default) : Component, IFrame
{
    /// <summary>The counters of the top bar, over the whole frame. With them the head is higher and the close button smaller.</summary>
    public GameObject? TopBar { get; init; }

    /// <summary>A picture between the ground and everything else.</summary>
    public GameObject? Backdrop { get; init; }

    public TapeTitle Title { get; } = new(title, Style.WindowTitle);

    public SquareButton CloseButton => field ??= TopBar is null
        ? SquareButton.CloseScreen()
        : SquareButton.Close(Place.TopRight(36, 24, SquareButton.Small, SquareButton.Small));

    public Column Content { get; } = new() { Name = "Content", Gap = Space.M };

    protected override GameObject Body => Content;

    protected override GameObject Layout()
    {
        var (titleCentre, titleRoom, head) = TopBar is null ? (80, 620, 160) : (162, 760, 220);
        Title.Place = Place.TopCentre(titleCentre - 50, titleRoom, 100);
        Content.Place = Place.Inset(Space.Window, head, Space.Window, Space.Window);
        GameObject?[] parts = [Backdrop, Content, TopBar, Title, CloseButton];
        return new("Window") { Components = [new Box(Fills.Window) { CatchesPointer = true }], Children = [.. parts.OfType<GameObject>()] };
    }
}
