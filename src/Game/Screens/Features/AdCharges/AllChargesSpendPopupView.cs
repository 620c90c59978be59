using Game.Screens.Main.Popups;

namespace Game.Screens.Features.AdCharges;

/// <summary>Sells a refill of videos for crystals. It can be bought once each time the popup opens.</summary>
public sealed class AllChargesSpendPopupView : ChargesPopup
{
    private readonly ActionButton _buyChargesButton = new(ButtonType.Purchase) { Name = "Refill", Width = 500 };
    private readonly Icon _tick = new("success", 76) { Place = Place.TopRight(-22, -26, 76, 76) };

    public override ViewType Type => ViewType.AllChargesSpendPopupView;

    protected override string NotFullDescription => Texts.AdcounterEmptyDesc.F(TimeText);

    protected override IEnumerable<GameObject> Controls => [_buyChargesButton];

    protected override void OnAttached() => _buyChargesButton.GameObject.AddChild(_tick);

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        base.FillInternal(data, context);
        BindClick(_buyChargesButton, TryRestoreCharges);
        ShowButton(isBought: false);
    }

    private void ShowButton(bool isBought)
    {
        var offer = Texts.AdcounterEmptyGet.F(Charges.RefillAmount);
        _buyChargesButton.Text = isBought ? offer : $"{offer} {OxaStatType.Cryptals.Tag()} {Charges.RefillPrice}";
        _buyChargesButton.Interactable = !isBought;
        _tick.Active = isBought;
    }

    private void TryRestoreCharges()
    {
        if (Charges.TryBuyRefill())
        {
            ShowButton(isBought: true);
            Report();
            return;
        }

        ViewService.Show(new NotEnoughCurrencyWindowView.Data(CurrencyType.Premium, Charges.RefillPrice));
        ForceCloseView();
    }
}
