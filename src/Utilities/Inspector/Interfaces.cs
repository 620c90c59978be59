using System.Collections;

namespace Tarnwick.Inspect;

/// <summary>Draws a developer page of itself with <see cref="duvo"/>, in every pass.</summary>
public interface IDUVO
{
    void Inspect();
}

/// <summary>Can also draw itself as one row of a list.</summary>
public interface IDUVO_ListInspect
{
    /// <param name="edited">Set it to <paramref name="index"/> to have the element's page opened.</param>
    void InspectInList(ref int edited, int index);
}

/// <summary>An immutable object, whose page returns a changed copy. The collection or object that contains it stores the copy.</summary>
public interface IDUVO_Copy
{
    /// <returns>The object itself if nothing was changed.</returns>
    object InspectCopy();
}

/// <summary>An immutable object whose row in a list returns a changed copy, which the list stores.</summary>
public interface IDUVO_ListCopy
{
    /// <inheritdoc cref="IDUVO_Copy.InspectCopy"/>
    /// <inheritdoc cref="IDUVO_ListInspect.InspectInList"/>
    object InspectCopyInList(ref int edited, int index);
}

/// <summary>A record that knows which texts one of its lists can contain.</summary>
public interface IDUVO_Options
{
    /// <returns>Null if the property can contain any text.</returns>
    List<string>? GetOptions(string property);
}

/// <summary>Draws handles in an editor's scene view, which this system does not have.</summary>
public interface IDUVO_Handles
{
    void OnSceneDraw();
}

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

/// <summary>Has words by which a collection's search finds it.</summary>
public interface ISearchable
{
    /// <summary>Texts, objects with words of their own, sequences of either, or any objects, whose names then count.</summary>
    IEnumerator SearchKeywordsEnumerator();
}
