namespace Game.Screens.Features.Investments;

/// <summary>The index card of one investment slot, marked with what it pays. Its foot is tucked behind the frame.</summary>
public sealed class InvestGoalTabButton : Component
{
    public const float Height = 98;

    private const float Foot = -Radius.Card;

    private static readonly Gradient OpenCard = Fills.Of(0xFFF4D6, 0xFFE6B4);

    private readonly Box _card = new(Palette.Dusk, Corners.Top(30));

    public Icon Icon { get; } = new(null, 70);

    public bool Selected
    {
        set
        {
            (_card.Fill, _card.Place) = value ? (OpenCard, Place.Inset(bottom: Foot)) : (Palette.Dusk, Place.Inset(top: 14, bottom: Foot));
            Icon.Place = value ? Place.TopCentre(4, 88, 88) : Place.TopCentre(22, 70, 70);
        }
    }

    protected override GameObject Layout() => new("Slot") { Place = Place.Grow(), Components = [new UIButton()], Children = [_card, Icon] };
}
