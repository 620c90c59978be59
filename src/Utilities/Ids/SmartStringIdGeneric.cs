/*
 * Keeps an entity reference as a dictionary key and asks GetEnities for the table at each lookup.
 * SetEntity stores the entity's NameForInspector, so the table must use those names as keys for
 * the entity to be found again.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

/// <summary>A reference by name into a dictionary of entities.</summary>
public abstract partial class SmartStringIdGeneric<TValue> : SmartId, ICfg where TValue : IGotName
{
    private const string IdTag = "id";

    public string? Id;

    private protected override object? IdValue => Id;

    private protected override bool HasEntities => GetEnities() is not null;

    public override bool SameAs(SmartId? other) =>
        other?.GetType() == GetType() && ((SmartStringIdGeneric<TValue>)other).Id == Id;

    public virtual CfgEncoder Encode() => new CfgEncoder().Add_String(IdTag, Id);

    public virtual void DecodeTag(string key, CfgData data)
    {
        if (key == IdTag) Id = data.ToString();
    }

    public virtual bool TryGetEntity([NotNullWhen(true)] out TValue? entity)
    {
        // The lookup below can be skipped, and an out parameter must be set on each path.
        entity = default;
        // Emptiness is tested first because a dictionary throws on a null key. Comparing with true
        // turns a missing table into false.
        return !Id.IsNullOrEmpty() && GetEnities()?.TryGetValue(Id, out entity) == true && entity is not null;
    }

    public virtual TValue? GetEntity() => GetEnities().TryGet(Id);

    public void SetEntity(SmartStringIdGeneric<TValue> other) => Id = other.Id;

    public void SetEntity(TValue entity) => Id = entity.NameForInspector;

    /// <summary>The table; null while there is none.</summary>
    protected abstract Dictionary<string, TValue>? GetEnities();

    private protected override object? FindEntity() => TryGetEntity(out var entity) ? entity : null;
}
