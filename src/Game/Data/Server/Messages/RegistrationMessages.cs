/*
 * Posts the details of a device to a server and reads back its time and the minimum app versions.
 * DefaultRegistrationMessage supplies the values of the running device, and its base class puts
 * them into RequestFields. The two classes are never equal as commands, since MessageCommand
 * compares exact types.
 */
using Game.Data.Server;
using Newtonsoft.Json;

namespace Quorvane.Messages;

/// <summary>Registers a device with the server.</summary>
public class QuorvaneRegistartionMessage : MessageCommand<QuorvaneRegistartionMessage.Response>
{
    public QuorvaneRegistartionMessage(
        string path, string countryCode, string deviceModel, string deviceOs, string deviceId, string appVersion)
        : base(path)
    {
        RequestFields["countryCode"] = countryCode;
        RequestFields["deviceModel"] = deviceModel;
        // The key sent is "platform", although the value comes from deviceOs.
        RequestFields["platform"] = deviceOs;
        RequestFields["deviceId"] = deviceId;
        RequestFields["appVersion"] = appVersion;
    }

    public override MessageHttpType HttpType => MessageHttpType.Post;

    public sealed class Response : ResponseBase
    {
        /// <summary>
        /// Stays DateTime.MinValue when the response has no time.
        /// </summary>
        [JsonProperty("time")] public DateTime ServerTime { get; init; }
        [JsonProperty("lastAuth")] public DateTime LastLogged { get; init; }
        [JsonProperty("iosVersion")] public string? IosMinVersion { get; init; }
        [JsonProperty("androidVersion")] public string? AndroidMinVersion { get; init; }
        [JsonIgnore] public int MinVersion => AndroidMinVersion.ToInt();
    }
}

/// <summary>Registers the device that the game runs on.</summary>
public sealed class DefaultRegistrationMessage(string path) : QuorvaneRegistartionMessage(
    path, TelephonyPlugin.GetCountryCode(), Device.Model, CurrentPlatform.Name, Device.Id, CurrentBundleVersion.Version);

/// <summary>A time that was sent by a server.</summary>
public readonly record struct LastUpdateTime(DateTime DateTime)
{
    /// <summary>
    /// The initializer runs only with the constructor that takes a time, so default(LastUpdateTime)
    /// has false here.
    /// </summary>
    public bool IsServer { get; } = true;
}
