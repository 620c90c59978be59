namespace Game.Screens.Features.Purchases;

/// <summary>The button that buys a product of the store. It is there only while it has a price to show.</summary>
public sealed class StorePriceButton(ButtonSize? size = null) : ActionButton(ButtonType.PurchaseIAP, size: size)
{
    public IapProductInfo? Price
    {
        get;
        set => (field, Text, Active) = (value, value?.PriceString ?? "", value is not null);
    }

    protected override GameObject Layout() => new("Buy") { Place = Place.Fit };
}
