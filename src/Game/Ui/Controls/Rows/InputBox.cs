namespace Game.Ui.Controls.Rows;

/// <summary>A text field on paper, with a pencil that says so.</summary>
public sealed class InputBox : Component
{
    public TextField Field { get; } = new(Style.PaperHeading.Centred)
    {
        Name = "Field", Place = Place.Inset(left: 84, right: 84), SelectionColor = Palette.Tape.WithAlpha(0.5f),
    };

    protected override GameObject Layout() => new("Input")
    {
        Place = Place.Sized(height: 112),
        Components = [new Box(Fills.Paper, Radius.Speech) { Rim = Elevation.Rim }, new Button()],
        Children = [Field, new Icon("pencil", 56) { Place = Place.Right(20, 56, 56) }],
    };

    // A click beside the text, on the pencil for one, starts the typing too.
    protected override void OnAttached() => GameObject.Get<Button>()!.Clicked.Add(() =>
    {
        if (!Field.HasCaret) Field.TakeCaret();
    });
}
