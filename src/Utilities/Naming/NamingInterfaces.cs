namespace Tarnwick.Utils;

/// <summary>Has a display name that cannot be edited; preferred over <see cref="IGotName"/>.</summary>
public interface IGotReadOnlyName
{
    string GetReadOnlyName();
}

/// <summary>Has an editable display name.</summary>
public interface IGotName
{
    string NameForInspector { get; set; }
}

/// <summary>Has a count that follows its default display name in brackets.</summary>
public interface IGotCount
{
    int GetCount();
}

/// <summary>Has a stable number within its collection.</summary>
public interface IGotIndex
{
    int IndexForInspector { get; set; }
}

/// <summary>Can report a problem to the inspector.</summary>
public interface INeedAttention
{
    /// <summary>A warning, or null when there is no problem.</summary>
    string? NeedAttention();
}
