namespace Game.Screens.Features.BoosterShop;

/// <summary>A required job, with a tick if the requirement is met and a cross if not.</summary>
public sealed class RequirementCellView : InnerView<string>
{
    private readonly Label _text = new(Style.Strong.OneLine) { Place = Place.Grow() };
    private readonly Icon _checkmark = new("fail", 46);

    public override void Fill(string text)
    {
        base.Fill(text);
        _text.Text = text;
    }

    public void SetAvailable(bool isMet) => _checkmark.Key = isMet ? "success" : "fail";

    protected override GameObject Layout() => new Row
    {
        Name = "Requirement",
        Components = [new Well()],
        Padding = (Space.S, 0, Space.M, 0),
        Gap = Space.S,
        Children = [new Icon("career", 52), _text, _checkmark],
    };
}
