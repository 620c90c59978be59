namespace Game.Screens.Features.PhotoFeed.Followers;

/// <summary>A button that selects a list. While its list is selected, it is flat and underlined.</summary>
public sealed class ListSwitch : Component
{
    private readonly ActionButton _button = new(ButtonType.Navigation, size: ButtonSize.S) { Place = Place.Fill };
    private readonly Label _chosenText = new(Style.RowTitle.OneLine.Centred.In(Palette.TapeLight)) { Place = Place.Inset((Space.M, 0)) };
    private readonly Well _chosen = new(Radius.Row) { Name = "Chosen" };

    public void Show(string text, bool isChosen)
    {
        _button.Text = text;
        _button.Active = !isChosen;
        _chosenText.Text = text;
        _chosen.Active = isChosen;
    }

    protected override GameObject Layout()
    {
        _chosen.GameObject.AddChild(_chosenText);
        _chosen.GameObject.AddChild(new Tape(1) { Place = Place.BottomCentre(-4, 150, 16) });
        return new("ListSwitch") { Place = Place.Grow(), Children = [_button, _chosen] };
    }
}
