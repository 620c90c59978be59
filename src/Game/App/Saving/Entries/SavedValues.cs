using System.Collections;
using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Game.App.Saving.Entries;

/// <summary>Finds what reads as JSON but no game has written, before a service takes it up and fails on it hours later.</summary>
internal static class SavedValues
{
    // Far beyond what play can reach, and small enough that two of them can be added.
    private const double MostCount = int.MaxValue / 2, MostTicks = SavedTicksAttribute.Most;

    /// <summary>Throws at the first unsound value in or below <paramref name="value"/>.</summary>
    /// <param name="holder">The field or property that it is meant for.</param>
    public static void Verify(object? value, MemberInfo? holder = null)
    {
        if (!IsSound(value, holder)) throw new InvalidDataException($"{holder?.Name ?? "A list"} cannot hold '{value ?? "null"}'.");
        if (value is null or string or ValueType) return;

        switch (SaveJson.Contracts.ResolveContract(value.GetType()))
        {
            case JsonDictionaryContract:
                foreach (var item in ((IDictionary)value).Values) Verify(item);
                break;
            case JsonArrayContract:
                foreach (var item in (IEnumerable)value) Verify(item);
                break;
            case JsonObjectContract record:
                foreach (var member in record.Properties.Where(member => member is { Ignored: false, Readable: true }))
                    Verify(member.ValueProvider!.GetValue(value), MemberOf(member));
                break;
        }
    }

    private static bool IsSound(object? value, MemberInfo? holder) => value switch
    {
        null => MayBeNull(holder),
        Enum named => Convert.ToInt64(named) == 0 || Enum.IsDefined(named.GetType(), named),
        int count => IsInRange(count, MostCount, holder),
        TimeSpan span => IsInRange(span.Ticks, MostTicks, holder),
        long or float or double => IsInRange(Convert.ToDouble(value), double.MaxValue, holder),
        _ => true,
    };

    private static bool IsInRange(double number, double mostOfItsType, MemberInfo? holder) =>
        Math.Abs(number) <= mostOfItsType && holder?.GetCustomAttribute<SavedRangeAttribute>()?.Holds(number) != false;

    private static bool MayBeNull(MemberInfo? holder) => holder switch
    {
        FieldInfo field => new NullabilityInfoContext().Create(field).ReadState != NullabilityState.NotNull,
        PropertyInfo property => new NullabilityInfoContext().Create(property).ReadState != NullabilityState.NotNull,
        _ => false,
    };

    private static MemberInfo MemberOf(JsonProperty member) =>
        member.DeclaringType!.GetMember(member.UnderlyingName!, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)[0];
}
