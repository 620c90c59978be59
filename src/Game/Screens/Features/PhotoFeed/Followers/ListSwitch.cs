namespace Game.Screens.Features.PhotoFeed.Followers;

/// <summary>A button that selects a list. While its list is selected, it is a flat turquoise panel with a tick.</summary>
public sealed class ListSwitch : Component
{
    private readonly ActionButton _button = new(ButtonType.Quiet, size: ButtonSize.S) { Place = Place.Fill };
    private readonly Label _chosenText = new(Style.Number.OneLine);
    private readonly Box _chosen = new(KeyColors.Of(ButtonType.Action).Fill, Radius.Row) { Name = "Chosen" };

    public void Show(string text, bool isChosen)
    {
        _button.Text = text;
        _button.Active = !isChosen;
        _chosenText.Text = text;
        _chosen.Active = isChosen;
    }

    protected override GameObject Layout()
    {
        _chosen.GameObject.Add(new Row { Padding = (Space.M, 0), Gap = Space.S, Along = Align.Centre });
        _chosen.GameObject.AddChild(new Icon("success", 46));
        _chosen.GameObject.AddChild(_chosenText);
        return new("ListSwitch") { Place = Place.Grow(), Children = [_button, _chosen] };
    }
}
