namespace Game.Screens.Features.Purchases;

/// <summary>Open while a purchase is being processed. With the test store it asks whether to buy.</summary>
public sealed partial class IapWaitWindowView : TypedViewWithCloseButton
{
    // Recording a purchase usually takes less, and the window should not change just before it closes.
    private const float SecondsBeforeWaitMessage = 0.5f;

    public override ViewType Type => ViewType.IapWaitWindowView;

    [Inject] private TestStore Store { get; set; } = null!;
    [Inject] private IIAPService Products { get; set; } = null!;
    [Inject] private ResourceService Resources { get; set; } = null!;

    protected override void FillInternal(ViewData data, ViewContext context)
    {
        HoldPopups();
        // No click may answer a question about real money before it can be read, not even one beside the price.
        context.OnFinished.Add(Pointer.Interrupt);
        BindClick(_cancel, ForceCloseView);
        BindClick(_buy, Buy);
        ShowQuestion(Store.Asking.CurrentValue is { } asked ? Resources.ProductByStoreId(asked.ID) : null);
    }

    // While the purchase waits for an answer, closing the window counts as Cancel. A purchase that is being recorded cannot be cancelled.
    protected override void ForceCloseView()
    {
        if (Store.Asking.CurrentValue is not null) Store.Cancel();
        else if (Store.Recording.IsCompleted) base.ForceCloseView();
    }

    private void Buy()
    {
        Store.Buy();
        Collector.Add(Tween.After(this, SecondsBeforeWaitMessage, () => ShowQuestion(null)));
    }

    private void ShowQuestion(IAPProductPrototype? product)
    {
        _product.Active = product is not null;
        _answers.Active = product is not null;
        _message.Words = product is null ? Texts.UiWaitPurchase : Texts.UiTeststoreBody;
        if (product is null) return;
        _picture.Sprite = Sprite.Get(product.Key);
        _name.Words = new LocalizationConst(product.Name);
        _price.Text = Products.GetIapProductInfo(product.ID)?.PriceString ?? "";
    }
}
