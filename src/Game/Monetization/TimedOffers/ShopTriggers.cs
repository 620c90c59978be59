using Game.Monetization;

namespace Oxa.IsActiveInShop;

/// <summary>The condition that puts an offer on sale.</summary>
public interface IShopTrigger
{
    void Initialize(ActiveInShopPrototype prototype);

    bool CheckStart();

    /// <summary>Signals whenever the condition may have changed.</summary>
    Observable<Unit> BindStart();
}

/// <summary>Holds from the start.</summary>
public sealed class AlwaysActive : IShopTrigger
{
    public void Initialize(ActiveInShopPrototype prototype) { }

    public bool CheckStart() => true;

    public Observable<Unit> BindStart() => Observable.Never<Unit>();
}

/// <summary>Holds from a level on.</summary>
public sealed partial class LevelTrigger(IPlayerService player) : IShopTrigger
{
    private int _level;

    public void Initialize(ActiveInShopPrototype prototype) => _level = prototype.TriggerValue.ConvertTo().Int();

    public bool CheckStart() => player.Level.CurrentValue >= _level;

    public Observable<Unit> BindStart() => player.LevelGained.AsUnitObservable();
}

/// <summary>Creates the triggers of offers from their class names; throws for an unknown one.</summary>
public interface IShopTriggerFactory
{
    IShopTrigger Create(string className);
}

/// <inheritdoc cref="IShopTriggerFactory"/>
public sealed class ShopTriggerFactory : OXAFactory<IShopTrigger>, IShopTriggerFactory
{
    protected override string GetPackage() => "Oxa.IsActiveInShop";
}
