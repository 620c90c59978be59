using System.Collections;
using System.Reflection;
using Newtonsoft.Json.Serialization;

namespace Game.App.Saving.Entries;

/// <summary>
/// Rejects loaded values that are valid JSON but that the game never writes, such as unknown enumeration values. A service would
/// accept them and fail much later.
/// </summary>
internal static class SavedValues
{
    // Larger than any real value, and small enough to add two of them without an overflow.
    private const double MaxInt = int.MaxValue / 2;
    private const double MaxTicks = SavedTicksAttribute.MaxTicks;

    /// <summary>Throws if the value, or any value inside it, is invalid.</summary>
    /// <param name="member">The field or property that will hold the value; null for an element of a collection.</param>
    public static void Verify(object? value, MemberInfo? member = null)
    {
        if (!IsValid(value, member)) throw new InvalidDataException($"{member?.Name ?? "A list"} cannot hold '{value ?? "null"}'.");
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
                foreach (var property in record.Properties.Where(property => property is { Ignored: false, Readable: true }))
                    Verify(property.ValueProvider!.GetValue(value), MemberOf(property));
                break;
        }
    }

    private static bool IsValid(object? value, MemberInfo? member) => value switch
    {
        null => MayBeNull(member),
        Enum constant => Convert.ToInt64(constant) == 0 || Enum.IsDefined(constant.GetType(), constant),
        int number => IsInRange(number, MaxInt, member),
        TimeSpan span => IsInRange(span.Ticks, MaxTicks, member),
        long or float or double => IsInRange(Convert.ToDouble(value), double.MaxValue, member),
        _ => true,
    };

    private static bool IsInRange(double number, double maxOfType, MemberInfo? member) =>
        Math.Abs(number) <= maxOfType && member?.GetCustomAttribute<SavedRangeAttribute>()?.Contains(number) != false;

    private static bool MayBeNull(MemberInfo? member) => member switch
    {
        FieldInfo field => new NullabilityInfoContext().Create(field).ReadState != NullabilityState.NotNull,
        PropertyInfo property => new NullabilityInfoContext().Create(property).ReadState != NullabilityState.NotNull,
        _ => false,
    };

    private static MemberInfo MemberOf(JsonProperty property) =>
        property.DeclaringType!.GetMember(
            property.UnderlyingName!, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)[0];
}
