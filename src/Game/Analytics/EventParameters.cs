namespace Game.Analytics;

/// <summary>The parameters of an event, in the order in which they were first set.</summary>
public sealed class EventParameters : OrderedDictionary<string, object?>
{
    /// <summary>Returns a copy with these entries set. Null becomes an empty string, and an enum value its name.</summary>
    public EventParameters With(params ReadOnlySpan<(string Key, object? Value)> entries)
    {
        var copy = new EventParameters();
        foreach (var (key, value) in this) copy[key] = value;
        foreach (var (key, value) in entries) copy[key] = value is null or Enum ? $"{value}" : value;
        return copy;
    }

    public EventParameters Copy() => With();

    public static EventParameters Of(params ReadOnlySpan<(string Key, object? Value)> entries) => new EventParameters().With(entries);
}
