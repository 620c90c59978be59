namespace Game.Ui.Consent;

/// <summary>The last page of the tracking explanation. The middle is left free for the system's permission dialog.</summary>
public sealed class IdfaBgView : Component
{
    public Label TopText1 { get; } = new(Style.Prize);
    public Label TopText2 { get; } = new(Style.WindowTitle.In(Palette.TapeLight));
    public Label BottomText { get; } = new(Style.RowTitle.Centred) { Place = Place.Bottom(280, sides: 140) };

    protected override GameObject Layout() => new("Tracking")
    {
        Components = [new Box(Fills.Window) { CatchesPointer = true }],
        Children =
        [
            new Halo(opacity: 0.1f) { Place = Place.Square(760), Children = [new Icon("info", 240)] },
            new Column { Place = Place.Top(260, sides: Space.XXL), Gap = Space.M, Children = [TopText1, TopText2] },
            BottomText,
        ],
    };
}
