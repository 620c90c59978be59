namespace Game.Screens.Features.Investments;

/// <summary>One of the three stakes, with its picture and price. A ring marks the selected one; an unavailable one is dimmed.</summary>
public sealed class InvestGoalRadioButton(string picture) : Component
{
    public const float Height = 256;

    private const float Corner = 34;
    private const float Lip = 12;

    private readonly Box _ring = new(Palette.Tape, 48) { Place = Place.Inset(by: -14), Rim = Elevation.ThinRim };
    private readonly Box _tick =
        new(Palette.White, Corners.Round) { Place = Place.TopRight(-23, -25, 66, 66), Rim = new Rim(6, Palette.Ink) };
    private readonly Box _disabledOverlay = new(Palette.Dimmed, Corner) { Place = Place.Inset(bottom: -Lip) };
    private readonly Label _amountText = new(Style.Number.OneLine) { Name = "Price", Place = Place.Inset(left: Space.S, right: Space.S) };
    private KeyButton _button = null!;

    public Tooltip NotEnoughCurrency { get; } = new(tail: TailSide.Bottom) { Place = Place.BottomCentre(Height + 30) };

    public void Show(InvestCost cost, bool isSelected, bool isDimmed, bool isInteractable)
    {
        _amountText.Text = $"{cost.SpriteID} {cost.Value.ToShortOxaString()}";
        NotEnoughCurrency.SetText(Texts.IoItNotenoughcurrency.F(cost.SpriteID.XmlTag));
        _ring.Active = isSelected;
        _tick.Active = isSelected;
        _button.Colors = isSelected ? KeyColors.Chosen : null;
        _disabledOverlay.Active = isDimmed;
        // Button.Interactable would also turn the selected stake grey.
        GameObject.GetOrAdd<Group>().BlocksPointer = isInteractable;
    }

    protected override GameObject Layout()
    {
        var mark = new Icon("controls/tick", 68) { Material = Looks.Silhouette };
        _tick.GameObject.AddChild(new Box(Fills.Tick, Corners.Round) { Place = Place.Inset(by: 5), Children = [mark] });
        _button = new KeyButton(ButtonType.Navigation, Corner, Lip)
        {
            HasShadow = false,
            Children =
            [
                new Icon(picture, 144) { Place = Place.TopCentre(12, 144, 144) },
                new Box(Palette.Ink.WithAlpha(0.62f), Radius.Picture) { Place = Place.Bottom(12, 64, sides: 20), Children = [_amountText] },
                _disabledOverlay,
            ],
        };
        return new("Stake") { Place = Place.Grow(), Children = [_ring, _button, _tick, NotEnoughCurrency] };
    }
}
