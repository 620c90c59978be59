namespace Tarnwick.Utils;

/// <summary>A fixed set of entities by their names, as <see cref="SmartStringIdGeneric{TValue}"/> looks them up.</summary>
public partial class StaticDictionaryGeneric<T>(params T[] elements) where T : IGotName
{
    public Dictionary<string, T> AllElements { get; } = elements.ToDictionary(element => element.NameForInspector);
}
