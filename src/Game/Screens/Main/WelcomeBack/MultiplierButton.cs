namespace Game.Screens.Main.WelcomeBack;

/// <summary>Multiplies the offline income. It shows the factor and the price; once used, it is grey and has a tick.</summary>
public sealed class MultiplierButton : KeyButton
{
    private static readonly TextStyle OfferStyle = Style.CardTitle.OneLine, PriceStyle = Style.Small.OneLine;

    private readonly Label _offer;
    private readonly Label _priceText = new(PriceStyle);
    private readonly Icon _priceIcon = new(null, 42);
    private readonly Box _priceGround = new(Palette.Ink, Corners.Round);
    private readonly Icon _done = new("success", 68) { Name = "Done", Place = Place.TopRight(-18, -20, 68, 68), Active = false };

    public MultiplierButton(ButtonType kind, int times) : base(kind, ButtonSize.L.Corner, ButtonSize.L.Lip)
    {
        var words = LocalizationUtils.Follow(() => $"{Texts.UiLoginButtonGet} {Const.RichSprites.Coin} x{times}");
        _offer = new Label(words, OfferStyle);
        var price = new Row
        {
            Place = Place.Fit.AtLeast(80, 46),
            Padding = (Space.M, 0),
            Gap = Space.XS,
            Along = Align.Centre,
            Components = [_priceGround],
            Children = [_priceIcon, _priceText],
        };
        Face.AddChild(new Column { Padding = (Space.L, Space.XS, Space.L, 0), Gap = 6, Along = Align.Centre, Children = [_offer, price] });
        Face.AddChild(_done);
    }

    /// <param name="icon">Icon of the price; null if the button is free.</param>
    public void ShowPrice(string? icon, string amount = "")
    {
        _priceGround.Active = icon is not null;
        _priceIcon.Key = icon;
        _priceText.Active = amount.Length > 0;
        _priceText.Text = amount;
    }

    public void Renew()
    {
        Interactable = true;
        _done.Active = false;
    }

    public void UseUp()
    {
        Interactable = false;
        _done.Active = true;
    }

    protected override GameObject Layout() => new(nameof(MultiplierButton)) { Place = Place.Grow().AtLeast(height: ButtonSize.L.Height) };

    protected override void OnStateChanged()
    {
        base.OnStateChanged();
        _offer.Style = LooksDisabled ? Style.Disabled(OfferStyle) : OfferStyle;
        _priceText.Style = LooksDisabled ? Style.Disabled(PriceStyle) : PriceStyle;
        _offer.SpriteMaterial = LooksDisabled ? Looks.SwitchedOff : null;
        _priceIcon.Material = _offer.SpriteMaterial;
        var hollow = LooksDisabled ? Palette.DisabledIcon : Color.Lerp(KeyColors.Of(Kind).Lip, Palette.Ink, 0.45f);
        _priceGround.Fill = hollow.WithAlpha(0.72f);
    }
}
