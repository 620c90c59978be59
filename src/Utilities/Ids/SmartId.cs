namespace Tarnwick.Utils;

/// <summary>A saved reference into a table. It keeps only the id, and looks the entity up at every call.</summary>
public abstract class SmartId
{
    /// <summary>Whether the other reference is of the same class and has the same id.</summary>
    public abstract bool SameAs(SmartId? other);
}
