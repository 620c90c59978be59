using Game.Monetization;

namespace Oxa.IsActiveInShop;

/// <summary>Whether an offer has started, and when.</summary>
/// <param name="AwaitsPopup">Whether it has not been announced yet.</param>
public sealed record ActiveProductSave(string Id, DateTime StartTime, bool Started, bool AwaitsPopup = false) : ISnapshot;

/// <summary>Whether one offer is on sale.</summary>
public abstract partial class ActiveProductStateBase
{
    private IShopTrigger _trigger = new AlwaysActive();

    public ActiveInShopPrototype Prototype { get; private set; } = new();
    public bool Started { get; private set; }

    /// <summary>Returns whether the offer is on sale. If its trigger holds for the first time, this call starts it.</summary>
    public bool IsActive()
    {
        if (!Started)
        {
            if (!_trigger.CheckStart()) return false;
            Started = true;
            OnStart();
        }

        return IsActiveInternal();
    }

    public void Init(ActiveInShopPrototype prototype, IShopTriggerFactory triggers)
    {
        Prototype = prototype;
        _trigger = triggers.Create(prototype.TriggerType);
        _trigger.Initialize(prototype);
    }

    public virtual ActiveProductSave GetSave() => new(Prototype.ID, DateTime.MinValue, Started);

    public virtual void Load(ActiveProductSave save) => Started = save.Started;

    protected virtual void OnStart() { }

    protected virtual bool IsActiveInternal() => true;
}

/// <summary>Stays on sale once it has started.</summary>
public sealed class PermanentProductState : ActiveProductStateBase;

/// <summary>Creates the states of offers from their class names; throws for an unknown one.</summary>
public interface IActiveInShopStateFactory
{
    ActiveProductStateBase Create(string className);
}

/// <inheritdoc cref="IActiveInShopStateFactory"/>
public sealed class ActiveInShopStateFactory : OXAFactory<ActiveProductStateBase>, IActiveInShopStateFactory
{
    protected override string GetPackage() => "Oxa.IsActiveInShop";
}
