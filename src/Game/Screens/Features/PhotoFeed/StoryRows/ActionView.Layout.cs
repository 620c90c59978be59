using Game.Screens.Main.Characters;

namespace Game.Screens.Features.PhotoFeed.StoryRows;

partial class ActionView
{
    private const float PortraitRoom = 130;

    private readonly Label _text = new(Style.RowTitle with { LineHeight = 1.1f }) { Name = "Text" };
    private readonly Label _conditionText = new(Style.Detail.OneLine) { Name = "Condition" };
    private readonly Icon _priceIcon = new(null, 54) { Name = "PriceIcon" };
    private readonly Label _priceValue = new(Style.Value.OneLine) { Name = "PriceValue" };
    private readonly PortraitView _portraitView = new();
    private readonly Group _content = new(), _touch = new();
    private PortraitFrame _portraitFrame = null!;
    private GameObject _price = null!;

    public KeyButton Button { get; private set; } = null!;

    protected override GameObject Layout() => Button = new KeyButton
    {
        Name = "Option",
        Place = Place.Sized(height: 158),
        HasShadow = false,
        IsCostly = true, // Even a free answer cannot be taken back.
        Components = [_touch],
        Children =
        [
            new Row
            {
                Padding = (34, 0, Space.L, 0),
                Gap = Space.M,
                Components = [_content],
                Children =
                [
                    new Column { Place = Place.Grow(), Along = Align.Centre, Gap = Space.XS, Children = [_text, _conditionText] },
                    new Row { Place = Place.Fill.AtLeast(width: PortraitRoom), Along = Align.End, Children = [_price = Price()] },
                ],
            },
            _portraitFrame = new PortraitFrame(100) { Place = Place.Right(34, 100, 100), Children = [_portraitView] },
        ],
    };

    private Row Price() => new()
    {
        Name = "Price",
        Place = Place.Centre(height: 80),
        Padding = (15, 0),
        Gap = Space.XS,
        Components = [new Well(Radius.Picture)],
        Children = [_priceIcon, _priceValue],
    };
}
