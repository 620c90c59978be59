/*
 * Captures an event as it is logged: the parameters become text at once, so later changes to them
 * have no effect.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Game.Analytics.Sender;

/// <summary>A queued event, in the format of the server and of the queue file.</summary>
public sealed record QuorvaneAnalyticData(
    [property: JsonProperty("created_at")] string CreatedTime,
    [property: JsonProperty("event")] string Name,
    [property: JsonProperty("user_id")] string UserId,
    [property: JsonProperty("body")] string Parameters,
    [property: JsonProperty("uuid")] string Uid)
{
    [JsonIgnore]
    public Action<bool>? Callback { get; init; }

    /// <summary>
    /// Parameters is itself JSON, so the body reaches the server as a string and not as a nested
    /// object. Entries with an empty key or a null value are left out.
    /// </summary>
    public static QuorvaneAnalyticData Now(string name, EventParameters parameters) => new(
        TimeZoneInfo.ConvertTime(new DateTimeOffset(Clock.UtcNow), Clock.Zone).ToString("O", CultureInfo.InvariantCulture),
        name,
        Device.Id,
        JsonConvert.SerializeObject(parameters.Where(entry => entry is { Key: not "", Value: not null }).ToDictionary()),
        Guid.NewGuid().ToString());

    public override string ToString() => $"Name: {Name}, DateTime: {CreatedTime}, Uid: {Uid}";
}
