namespace Game.Screens.Features.Investments;

/// <summary>The tab of one investment slot, with the icon of its reward. Its lower edge lies behind the frame.</summary>
public sealed class InvestGoalTabButton : Component
{
    public const float Height = 98;

    private const float Foot = -Radius.Card;

    private readonly Box _card = new(Palette.Dusk, Corners.Top(30));

    public Icon Icon { get; } = new(null, 70);

    public bool Selected
    {
        set
        {
            _card.Fill = value ? Fills.IndexCard : Palette.Dusk;
            _card.Place = Place.Inset(top: value ? 0 : 14, bottom: Foot);
            Icon.Place = value ? Place.TopCentre(4, 88, 88) : Place.TopCentre(22, 70, 70);
        }
    }

    protected override GameObject Layout() => new("Slot") { Place = Place.Grow(), Components = [new UIButton()], Children = [_card, Icon] };
}
