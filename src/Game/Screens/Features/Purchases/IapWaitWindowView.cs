namespace Game.Screens.Features.Purchases;

/// <summary>Stands open while a purchase is under way, and puts the test store's question to the player.</summary>
public sealed partial class IapWaitWindowView : TypedViewWithCloseButton
{
    private readonly DoubleClickGuard _guard = new();

    public override ViewType Type => ViewType.IapWaitWindowView;

    [Inject] private TestStore Store { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        HoldPopups();
        // The answers appear where the price button was, and the second half of a double click on that is no answer.
        _guard.NoteClick();
        BindClick(_cancel, _guard.Once(ForceCloseView));
        BindClick(_buy, _guard.Once(Store.Buy));
        ShowQuestion(Store.Asking.CurrentValue is { } asked ? Resources.ProductByStoreId(asked.ID) : null);
    }

    // Whoever closes the question has answered it; the shop behind is waiting for that answer.
    protected override void ForceCloseView()
    {
        if (Store.Asking.CurrentValue is null) base.ForceCloseView();
        else Store.Cancel();
    }

    private void ShowQuestion(IAPProductPrototype? product)
    {
        _product.Active = _answers.Active = product is not null;
        _message.Words = product is null ? Texts.UiWaitPurchase : Texts.UiTeststoreBody;
        if (product is null) return;
        _picture.Sprite = Sprite.Get(product.Key);
        _name.Words = new LocalizationConst(product.Name);
        _price.Text = Products.GetIapProductInfo(product.ID)?.PriceString ?? "";
    }
}
