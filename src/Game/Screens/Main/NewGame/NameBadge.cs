namespace Game.Screens.Main.NewGame;

/// <summary>A "Hello, my name is" sticker around a name. If the name is a text field, it gets a pencil button.</summary>
public sealed class NameBadge(Graphic name) : Component
{
    protected override GameObject Layout()
    {
        name.Place = Place.Inset(left: 96, right: 96);
        var paper = new Box(Fills.Paper, 18) { Place = Place.Inset(Space.M, 90, Space.M, Space.M), Children = [name] };
        if (name is TextField field) paper.GameObject.AddChild(Pencil(field));
        return new GameObject("Badge")
        {
            Place = Place.BottomCentre(334, 840, 248),
            Components = [new Card(Fills.NameSticker, 30) { Shine = 0.6f }],
            Children =
            [
                new Label(Texts.UiStartBadge, Style.CardTitle.OneLine) { Place = Place.Top(8, 76, sides: 70) },
                paper,
                new Tape(32) { Place = Place.TopLeft(-38, -9, 104, 34) },
                new Tape(-30) { Place = Place.TopRight(-38, -7, 104, 34) },
            ],
        };
    }

    private static UIButton Pencil(TextField field)
    {
        var pencil = new UIButton { Name = "Pencil", Place = Place.Right(8, 96, 120), Children = [new Icon("pencil", 72)] };
        pencil.Clicked.Add(field.TakeFocus);
        return pencil;
    }
}
