namespace Game.Screens.Features.PremiumDecor;

/// <summary>Shows its child object while the player owns the premium item <paramref name="id"/>.</summary>
public sealed class PremiumProductView(string id, GameObject childObject) : ReactiveHubBehaviour
{
    public string Id => id;

    public bool IsShown => childObject.IsActiveInHierarchy;

    [Inject] private IPremiumShopService PremiumShop { get; set; } = null!;

    public void UpdateVisibility() => childObject.Active = PremiumShop.IsBought(id);

    protected override GameObject Layout() => new(id) { Children = [childObject] };

    protected override void OnEnabled() => UpdateVisibility();

    protected override void OnStarted()
    {
        LateUpdateBind(PremiumShop.BoughtEvent);
        LateUpdateReaction(UpdateVisibility);
    }
}
