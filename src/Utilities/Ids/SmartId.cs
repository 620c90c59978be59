using System.Collections;

namespace Tarnwick.Utils;

/// <summary>A saved reference into a table. It keeps only the id, and looks the entity up at every call.</summary>
public abstract partial class SmartId : IGotReadOnlyName, INeedAttention, ISearchable
{
    private protected abstract object? IdValue { get; }

    private protected abstract bool HasEntities { get; }

    /// <summary>Whether the other reference is of the same class and has the same id.</summary>
    public abstract bool SameAs(SmartId? other);

    public virtual string GetReadOnlyName() =>
        FindEntity() is { } entity ? "Id of {0}".F(entity) : "Target (Id: {0}) NOT FOUND".F(IdValue);

    public virtual string? NeedAttention()
    {
        if (!HasEntities) return "No Entities";
        return FindEntity() is null ? "No Entity for {0}".F(IdValue) : null;
    }

    public virtual IEnumerator SearchKeywordsEnumerator()
    {
        yield return IdValue;
        if (FindEntity() is { } entity) yield return entity;
    }

    private protected abstract object? FindEntity();
}
