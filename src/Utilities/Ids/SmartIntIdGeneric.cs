using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

/// <summary>A reference by position into a list of entities; -1 means none.</summary>
public abstract partial class SmartIntIdGeneric<TValue> : SmartId, ICfg, IGotReadOnlyName, INeedAttention
{
    private const string IdTag = "iid";
    private const int None = -1;

    public int Id = None;

    public override bool Equals(object? obj) => SameAs(obj as SmartId);

    public override int GetHashCode() => HashCode.Combine(typeof(TValue), Id);

    public override bool SameAs(SmartId? other) => other?.GetType() == GetType() && ((SmartIntIdGeneric<TValue>)other).Id == Id;

    public virtual CfgEncoder Encode() => new CfgEncoder().Add(IdTag, Id);

    public virtual void DecodeTag(string key, CfgData data)
    {
        if (key == IdTag) Id = data.ToInt();
    }

    public virtual bool TryGetEntity([NotNullWhen(true)] out TValue? entity)
    {
        entity = GetEntity();
        return entity is not null;
    }

    public virtual TValue? GetEntity() => GetEnities().TryGet(Id);

    public void SetEntity(SmartIntIdGeneric<TValue> other) => Id = other.Id;

    /// <summary>An entity that is not in the list leaves the reference empty.</summary>
    public virtual void SetEntity(TValue? entity) => Id = entity is null ? None : GetEnities()!.IndexOf(entity);

    public virtual string GetReadOnlyName() =>
        GetEntity() is { } entity ? "Id of {0}".F(entity) : "Target (Id: {0}) NOT FOUND".F(Id);

    public virtual string? NeedAttention()
    {
        if (GetEnities() is null) return "No Entities";
        return GetEntity() is null ? "No Entity for {0}".F(Id) : null;
    }

    /// <inheritdoc cref="SmartStringIdGeneric{TValue}.SearchKeywordsEnumerator"/>
    public virtual IEnumerator<object?> SearchKeywordsEnumerator()
    {
        yield return Id;
        if (TryGetEntity(out var entity)) yield return entity;
    }

    /// <inheritdoc cref="SmartStringIdGeneric{TValue}.GetEnities"/>
    protected abstract List<TValue>? GetEnities();
}
