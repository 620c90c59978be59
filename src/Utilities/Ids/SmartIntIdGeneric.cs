/*
 * Keeps an entity reference as a list position and asks GetEnities for the list at each lookup.
 * The id follows the position and not the entity: after an insertion at 0, Id 2 yields what stood
 * at 1 before. Encode and DecodeTag save and load the number under the same tag.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

/// <summary>A reference by position into a list of entities; -1 means none.</summary>
public abstract partial class SmartIntIdGeneric<TValue> : SmartId, ICfg
{
    private const string IdTag = "iid";
    private const int None = -1;

    public int Id = None;

    private protected override object IdValue => Id;

    private protected override bool HasEntities => GetEnities() is not null;

    public override bool Equals(object? obj) => SameAs(obj as SmartId);

    /// <summary>
    /// Equal references have the same class, hence the same TValue and Id, so their hashes agree.
    /// Subclasses that share TValue may collide, and Equals tells them apart.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(typeof(TValue), Id);

    /// <summary>
    /// A null other yields a null type, which differs from GetType(), so the cast is reached only
    /// with an object of this class.
    /// </summary>
    public override bool SameAs(SmartId? other) => other?.GetType() == GetType() && ((SmartIntIdGeneric<TValue>)other).Id == Id;

    public virtual CfgEncoder Encode() => new CfgEncoder().Add(IdTag, Id);

    public virtual void DecodeTag(string key, CfgData data)
    {
        if (key == IdTag) Id = data.ToInt();
    }

    public virtual bool TryGetEntity([NotNullWhen(true)] out TValue? entity) =>
        GetEnities().TryGetValue(Id, out entity) && entity is not null;

    public virtual TValue? GetEntity() => GetEnities().TryGet(Id);

    public void SetEntity(SmartIntIdGeneric<TValue> other) => Id = other.Id;

    /// <summary>An entity that is not in the list leaves the reference empty.</summary>
    public virtual void SetEntity(TValue? entity) => Id = entity is null ? None : GetEnities()!.IndexOf(entity);

    /// <inheritdoc cref="SmartStringIdGeneric{TValue}.GetEnities"/>
    protected abstract List<TValue>? GetEnities();

    private protected override object? FindEntity() => TryGetEntity(out var entity) ? entity : null;
}
