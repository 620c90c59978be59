using System.Diagnostics.CodeAnalysis;

namespace Tarnwick.Utils;

/// <summary>A reference by name into a dictionary of entities.</summary>
public abstract partial class SmartStringIdGeneric<TValue> : SmartId, ICfg, IGotReadOnlyName, INeedAttention where TValue : IGotName
{
    private const string IdTag = "id";

    public string? Id;

    public override bool SameAs(SmartId? other) =>
        other?.GetType() == GetType() && ((SmartStringIdGeneric<TValue>)other).Id == Id;

    public virtual CfgEncoder Encode() => new CfgEncoder().Add_String(IdTag, Id);

    public virtual void DecodeTag(string key, CfgData data)
    {
        if (key == IdTag) Id = data.ToString();
    }

    public virtual bool TryGetEntity([NotNullWhen(true)] out TValue? entity)
    {
        entity = Id.IsNullOrEmpty() ? default : GetEntity();
        return entity is not null;
    }

    public virtual TValue? GetEntity() => GetEnities().TryGet(Id);

    public void SetEntity(SmartStringIdGeneric<TValue> other) => Id = other.Id;

    public void SetEntity(TValue entity) => Id = entity.NameForInspector;

    public virtual string GetReadOnlyName() =>
        GetEntity() is { } entity ? "Id of {0}".F(entity) : "Target (Id: {0}) NOT FOUND".F(Id);

    public virtual string? NeedAttention()
    {
        if (GetEnities() is null) return "No Entities";
        return GetEntity() is null ? "No Entity for {0}".F(Id) : null;
    }

    /// <summary>What a search in the inspector compares: the id, then the entity.</summary>
    public virtual IEnumerator<object?> SearchKeywordsEnumerator()
    {
        yield return Id;
        if (TryGetEntity(out var entity)) yield return entity;
    }

    /// <summary>The table; null while there is none.</summary>
    protected abstract Dictionary<string, TValue>? GetEnities();
}
